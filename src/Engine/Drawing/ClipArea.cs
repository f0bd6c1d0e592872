namespace Zuvivi.Engine;

/// <summary>Lets renderers on and below its object show only inside a rectangle or circle about it.</summary>
public sealed class ClipArea : Component
{
    /// <summary>Width and height in the object's units.</summary>
    [Authored]
    public Vector2 Size
    {
        get;
        set
        {
            field = value;
            Changes++;
        }
    }

    /// <summary>Middle of the area from the object's place.</summary>
    [Authored]
    public Vector2 Offset
    {
        get;
        set
        {
            field = value;
            Changes++;
        }
    }

    /// <summary>Radius in the object's units; 0 for a rectangle.</summary>
    [Authored]
    public float Radius
    {
        get;
        set
        {
            field = value;
            Changes++;
        }
    }

    internal int Changes { get; private set; }

    /// <summary>The area in world space, intersected with the clip areas above it.</summary>
    public ClipShape Shape
    {
        get
        {
            var center = Object.PointToWorld(new Vector3(Offset, 0));
            var scale = Object.WorldScale;
            var own =
                Radius > 0
                    ? ClipShape.Circle(new Vector2(center.X, center.Y), Radius * MathF.Abs(scale.X))
                    : ClipShape.Rectangle(
                        new Rect(
                            center.X - MathF.Abs(Size.X * scale.X) / 2,
                            center.Y - MathF.Abs(Size.Y * scale.Y) / 2,
                            MathF.Abs(Size.X * scale.X),
                            MathF.Abs(Size.Y * scale.Y)
                        )
                    );
            return Object.Parent?.GetAbove<ClipArea>() is { IsActive: true } outer ? own.Within(outer.Shape) : own;
        }
    }

    protected override void OnEnabled() => Object.MarkTreeChanged();

    protected override void OnDisabled() => Object.MarkTreeChanged();
}
