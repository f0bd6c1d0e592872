namespace Zuvivi.Engine;

/// <summary>The part of an object that a finger can hit: a box, or a circle, in the object's own plane.</summary>
public sealed class Collider : Component
{
    internal static List<Collider> Active => Session.Of<List<Collider>>();

    /// <summary>Width and height of the box.</summary>
    [Authored]
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Its middle from the object's place.</summary>
    [Authored]
    public Vector2 Offset { get; set; }

    /// <summary>Makes it a circle when above 0.</summary>
    [Authored]
    public float Radius { get; set; }

    /// <summary>The box around it in the world.</summary>
    public Bounds Bounds
    {
        get
        {
            ref readonly var m = ref Object.ToWorld;
            var half = Radius > 0 ? new Vector2(Radius) : Size / 2;
            var extents =
                Radius > 0
                    ? new Vector3(Radius * new Vector2(m.M11, m.M21).Length(), Radius * new Vector2(m.M12, m.M22).Length(), 0)
                    : new Vector3(
                        MathF.Abs(m.M11) * half.X + MathF.Abs(m.M21) * half.Y,
                        MathF.Abs(m.M12) * half.X + MathF.Abs(m.M22) * half.Y,
                        0
                    );
            return new Bounds(Object.PointToWorld(new Vector3(Offset, 0)), extents);
        }
    }

    /// <summary>Whether a point of the world lies in it, whatever its depth.</summary>
    public bool Contains(Vector2 point)
    {
        var local = Corner.PointToLocal(Object, point) - Offset;
        return Radius > 0 ? local.LengthSquared() <= Radius * Radius : MathF.Abs(local.X) <= Size.X / 2 && MathF.Abs(local.Y) <= Size.Y / 2;
    }

    /// <summary>Of all at its depth, it is found first from now on.</summary>
    public void BringForward()
    {
        if (Active.Remove(this))
            Active.Insert(0, this);
    }

    /// <summary>Whether its object's picture shows at a point of the world. Without a picture, the collider itself counts.</summary>
    internal bool ShowsAt(Vector2 point)
    {
        var local = Corner.PointToLocal(Object, point);
        // Most things are far away, and are asked in every frame.
        if (Vector2.DistanceSquared(local, Offset) > Math.Max(Size.LengthSquared(), Radius * Radius))
            return false;
        if (Get<SpriteRenderer>() is not { Sprite: { OpaqueFields: not 0 } sprite } picture)
            return Contains(point);
        return sprite.ShowsAt(picture.FlipX ? local with { X = -local.X } : local);
    }

    protected override void OnEnabled() => Active.Add(this);

    protected override void OnDisabled() => Active.Remove(this);
}
