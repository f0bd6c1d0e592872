namespace Zuvivi.Engine;

/// <summary>Corners of rectangles in the world, in the order lower left, upper left, upper right, lower right.</summary>
internal static class Corner
{
    public static void ToWorld(SceneObject place, Rect area, Span<Vector3> corners)
    {
        corners[0] = place.PointToWorld(new Vector3(area.X, area.Y, 0));
        corners[1] = place.PointToWorld(new Vector3(area.X, area.Top, 0));
        corners[2] = place.PointToWorld(new Vector3(area.Right, area.Top, 0));
        corners[3] = place.PointToWorld(new Vector3(area.Right, area.Y, 0));
    }

    /// <summary>The box around a rectangle of one object, in another one's space.</summary>
    public static Rect Convert(SceneObject from, Rect area, SceneObject to)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        ToWorld(from, area, corners);
        var low = new Vector2(float.MaxValue);
        var high = new Vector2(float.MinValue);
        foreach (var corner in corners)
        {
            var local = PointToLocal(to, new Vector2(corner.X, corner.Y));
            low = Vector2.Min(low, local);
            high = Vector2.Max(high, local);
        }
        return Rect.FromCorners(low.X, low.Y, high.X, high.Y);
    }

    /// <summary>
    /// A point of the world in an object's plane. It doesn't need the depth, so flat and turned objects answer too.
    /// </summary>
    public static Vector2 PointToLocal(SceneObject place, Vector2 world)
    {
        ref readonly var m = ref place.ToWorld;
        float x = world.X - m.M41;
        float y = world.Y - m.M42;
        float area = m.M11 * m.M22 - m.M12 * m.M21;
        if (MathF.Abs(area) < 1e-20f)
            return new Vector2(float.MaxValue);
        return new Vector2((x * m.M22 - y * m.M21) / area, (y * m.M11 - x * m.M12) / area);
    }
}
