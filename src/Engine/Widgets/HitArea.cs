namespace Zuvivi.Engine;

/// <summary>What takes touches for its object: a box or circle in the object's units. Without a size it follows the widget.</summary>
public sealed class HitArea : Component
{
    /// <summary>Width and height; zero for those of the widget on the same object.</summary>
    [Authored] public Vector2 Size { get; set; }

    /// <summary>Middle of the area from the object's place.</summary>
    [Authored] public Vector2 Center { get; set; }

    /// <summary>Radius of a circle; 0 for a box.</summary>
    [Authored] public float Radius { get; set; }

    /// <summary>The box, or the square around the circle.</summary>
    public Rect Area
    {
        get
        {
            if (Radius > 0)
                return new Rect(Center.X - Radius, Center.Y - Radius, Radius * 2, Radius * 2);
            if (Size == Vector2.Zero && Object.Get<Widget>() is { } widget)
                return widget.Area with { X = widget.Area.X + Center.X, Y = widget.Area.Y + Center.Y };
            return new Rect(Center.X - Size.X / 2, Center.Y - Size.Y / 2, Size.X, Size.Y);
        }
    }

    /// <summary>True when a point of the world lies inside.</summary>
    public bool Contains(Vector2 world)
    {
        var local = Corner.PointToLocal(Object, world);
        return Radius > 0 ? Vector2.DistanceSquared(local, Center) <= Radius * Radius : Area.Contains(local);
    }

    /// <summary>The widget by whose place in the order it counts: its own, or the lowest below it, or the next one above.</summary>
    internal Widget? Widget
    {
        get
        {
            if (seenOrder != UiLayout.OrderStamp)
            {
                seenOrder = UiLayout.OrderStamp;
                widget = Object.Get<Widget>() ?? Object.GetBelow<Widget>() ?? Object.GetAbove<Widget>();
            }
            return widget;
        }
    }

    private Widget? widget;
    private int seenOrder = -1;

    protected override void OnEnabled() => Touches.Join(this);

    protected override void OnDisabled() => Touches.Leave(this);
}
