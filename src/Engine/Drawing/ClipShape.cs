namespace Zuvivi.Engine;

/// <summary>A clip region in world units: everything, a rectangle or a circle.</summary>
/// <param name="Area">Middle and half the size; a circle has its radius in Z and 0 in W.</param>
public readonly record struct ClipShape(Vector4 Area)
{
    public static ClipShape None => default;

    public bool IsNone => Area.Z == 0 && Area.W == 0;

    public bool IsCircle => Area.Z > 0 && Area.W == 0;

    public static ClipShape Rectangle(Rect area) =>
        new(new Vector4(area.Center, Math.Max(area.Width / 2, 1e-6f), Math.Max(area.Height / 2, 1e-6f)));

    public static ClipShape Circle(Vector2 center, float radius) => new(new Vector4(center, Math.Max(radius, 1e-6f), 0));

    /// <summary>The intersection. Of two circles, or of a circle and a rectangle, the inner one counts.</summary>
    public ClipShape Within(ClipShape outer)
    {
        if (outer.IsNone || IsCircle)
            return this;
        if (IsNone || outer.IsCircle)
            return IsNone ? outer : this;
        return Rectangle(AsRect.Intersection(outer.AsRect));
    }

    private Rect AsRect => new(Area.X - Area.Z, Area.Y - Area.W, Area.Z * 2, Area.W * 2);
}
