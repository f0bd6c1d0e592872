namespace Zuvivi.Worlds;

/// <summary>Up and down between two heights, and turned over on the way up.</summary>
internal struct Bounce(float speed, Vector3 scale)
{
    private float speed = speed;

    /// <summary>Sets the object over if it begins upwards.</summary>
    public readonly void Begin(SceneObject thing)
    {
        if (speed > 0)
            thing.LocalScale = scale with { Y = -scale.Y };
    }

    public void Move(SceneObject thing, float middle, float height)
    {
        var at = thing.Position;
        at.Y += speed * Session.Clock.FrameTime;
        if (MathF.Abs(at.Y - middle) > height)
        {
            at.Y = middle + MathF.CopySign(height, at.Y - middle);
            thing.LocalScale = scale with { Y = speed < 0 ? -scale.Y : scale.Y };
            speed = -speed;
        }
        thing.Position = at;
    }
}
