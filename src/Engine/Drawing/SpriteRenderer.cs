namespace Zuvivi.Engine;

/// <summary>Shows one sprite, standing on its pivot.</summary>
public sealed class SpriteRenderer : Renderer
{
    [Authored]
    public Sprite? Sprite
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public bool FlipX
    {
        get;
        set => Set(ref field, value);
    }

    public override Bounds Bounds
    {
        get
        {
            if (Sprite is null)
                return new Bounds(Object.Position, Vector3.Zero);
            var at = Place(Sprite);
            var low = Vector2.Min(Vector2.Min(at.BottomLeft, at.BottomRight), Vector2.Min(at.TopLeft, at.TopRight));
            var high = Vector2.Max(Vector2.Max(at.BottomLeft, at.BottomRight), Vector2.Max(at.TopLeft, at.TopRight));
            float z = Object.Position.Z;
            return Bounds.FromMinMax(new Vector3(low, z), new Vector3(high, z));
        }
    }

    public override void Draw(DrawList list)
    {
        if (Sprite is { } sprite)
            list.Quad(sprite.Texture, Place(sprite), sprite.Area, Color, SharedMaterial);
    }

    private Corners Place(Sprite sprite)
    {
        var local = sprite.Corners;
        if (FlipX)
            local = new Corners(Mirror(local.BottomLeft), Mirror(local.BottomRight), Mirror(local.TopRight), Mirror(local.TopLeft));
        return local.Through(Object.ToWorld);

        static Vector2 Mirror(Vector2 point) => new(-point.X, point.Y);
    }
}
