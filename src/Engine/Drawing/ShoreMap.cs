namespace Zuvivi.Engine;

/// <summary>Tells the water shader how far the land is, so that pale bands can follow any shore.</summary>
public static class ShoreMap
{
    /// <summary>How far out the map can tell, in world units.</summary>
    public const float Reach = 1;

    /// <summary>
    /// Draws the map of an area as a texture: black on land, white from <see cref="Reach"/> units out. Set it on a
    /// sprite as large as the area, with a water material.
    /// </summary>
    /// <param name="land">Pieces of land: corners in the world, going round counter-clockwise.</param>
    public static Texture Make(string name, Rect area, IEnumerable<Corners> land, int pixelsPerUnit = 12)
    {
        int width = Math.Max(1, (int)(area.Width * pixelsPerUnit)), height = Math.Max(1, (int)(area.Height * pixelsPerUnit));
        var away = new float[width * height];
        Array.Fill(away, Reach);
        foreach (var piece in land)
            Lay(piece, area, width, height, pixelsPerUnit, away);

        var pixels = new byte[width * height * 4];
        for (int i = 0; i < away.Length; i++)
        {
            byte value = (byte)(Math.Clamp(away[i] / Reach, 0, 1) * 255 + 0.5f);
            pixels[i * 4] = pixels[i * 4 + 1] = pixels[i * 4 + 2] = value;
            pixels[i * 4 + 3] = 255;
        }
        return Texture.FromPixels(name, width, height, pixels, shrinks: false);
    }

    private static void Lay(in Corners piece, Rect area, int width, int height, int pixelsPerUnit, float[] away)
    {
        ReadOnlySpan<Vector2> corners = [piece.BottomLeft, piece.BottomRight, piece.TopRight, piece.TopLeft];
        Vector2 low = corners[0], high = corners[0];
        foreach (var corner in corners)
            (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
        int left = Math.Max(0, (int)((low.X - Reach - area.X) * pixelsPerUnit)), right = Math.Min(width - 1, (int)((high.X + Reach - area.X) * pixelsPerUnit));
        int top = Math.Max(0, (int)((area.Top - high.Y - Reach) * pixelsPerUnit)), bottom = Math.Min(height - 1, (int)((area.Top - low.Y + Reach) * pixelsPerUnit));
        for (int y = top; y <= bottom; y++)
            for (int x = left; x <= right; x++)
            {
                var at = new Vector2(area.X + (x + 0.5f) / pixelsPerUnit, area.Top - (y + 0.5f) / pixelsPerUnit);
                ref float known = ref away[y * width + x];
                if (known > 0)
                    known = Math.Min(known, Distance(at, corners));
            }
    }

    private static float Distance(Vector2 from, ReadOnlySpan<Vector2> corners)
    {
        bool isInside = true;
        float nearest = float.MaxValue;
        for (int i = 0; i < 4; i++)
        {
            Vector2 start = corners[i], way = corners[(i + 1) % 4] - start, off = from - start;
            isInside &= way.X * off.Y - way.Y * off.X >= 0;
            float part = Math.Clamp(Vector2.Dot(off, way) / way.LengthSquared(), 0, 1);
            nearest = Math.Min(nearest, (off - way * part).LengthSquared());
        }
        return isInside ? 0 : MathF.Sqrt(nearest);
    }
}
