using System.Runtime.InteropServices;

namespace Zuvivi.Engine;

/// <summary>One corner of a quad, in world units, as the GPU reads it.</summary>
/// <param name="Uv">Part of the texture, from 0 at the top left to 1.</param>
/// <param name="Color">See <see cref="Engine.Color.Packed"/>; straight alpha.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector2 Position, Vector2 Uv, uint Color);

/// <summary>The corners of a quad in world units. "Top" is the picture's top, wherever it points.</summary>
public readonly record struct Corners(Vector2 BottomLeft, Vector2 BottomRight, Vector2 TopRight, Vector2 TopLeft)
{
    public static Corners Of(Rect area) =>
        new(new Vector2(area.X, area.Y), new Vector2(area.Right, area.Y), new Vector2(area.Right, area.Top), new Vector2(area.X, area.Top));

    /// <summary>The same corners seen from an object's space in the world.</summary>
    public Corners Through(in Matrix4x4 toWorld)
    {
        Vector2 x = new(toWorld.M11, toWorld.M12);
        Vector2 y = new(toWorld.M21, toWorld.M22);
        Vector2 from = new(toWorld.M41, toWorld.M42);
        return new Corners(
            from + x * BottomLeft.X + y * BottomLeft.Y,
            from + x * BottomRight.X + y * BottomRight.Y,
            from + x * TopRight.X + y * TopRight.Y,
            from + x * TopLeft.X + y * TopLeft.Y
        );
    }
}
