/*
 * Derives centre and size from four stored edges on each read, so changing an edge moves the
 * centre too. Left must not exceed Right, nor Bottom exceed Top, or no point is contained.
 */
namespace Zuvivi.Foundation;

/// <summary>A rectangle by its four edges. All edges belong to it.</summary>
public sealed class UberBounds(float left, float right, float bottom, float top)
{
    public float Left = left;
    public float Right = right;
    public float Top = top;
    public float Bottom = bottom;

    public UberBounds()
        : this(0, 0, 0, 0) { }

    public float X => Left + HalfWidth;

    public float Y => Bottom + HalfHeight;

    public float Width => Right - Left;

    public float Height => Top - Bottom;

    public float HalfWidth => Width * 0.5f;

    public float HalfHeight => Height * 0.5f;

    public void CenterOn(float x, float y)
    {
        // The size stays: edges 0 and 4 centred on 10 become 8 and 12.
        float halfWidth = HalfWidth;
        float halfHeight = HalfHeight;
        (Left, Right, Top, Bottom) = (x - halfWidth, x + halfWidth, y + halfHeight, y - halfHeight);
    }

    public bool ContainsX(float x) => Left <= x && x <= Right;

    public bool ContainsY(float y) => Bottom <= y && y <= Top;

    /// <summary>
    /// Only the object's position counts, not its extent.
    /// </summary>
    public bool Contains(SceneObject t) => ContainsX(t.Position.X) && ContainsY(t.Position.Y);
}

public static partial class QVBoundsExtensions { }
