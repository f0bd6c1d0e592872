namespace Zuvivi.Tests;

/// <summary>What was drawn, to be compared by the colours of its parts: single pixels differ between drivers.</summary>
public sealed record Picture(int Width, int Height, byte[] Pixels)
{
    /// <summary>The mean colour of a block, by parts of the picture from 0 at the left and at the top to 1.</summary>
    public Color Block(float x, float y, float size = 0.05f)
    {
        int left = (int)((x - size / 2) * Width);
        int top = (int)((y - size / 2) * Height);
        int right = Math.Max(left + 1, (int)((x + size / 2) * Width));
        int bottom = Math.Max(top + 1, (int)((y + size / 2) * Height));
        long r = 0;
        long g = 0;
        long b = 0;
        for (int at = top; at < bottom; at++)
        for (int across = left; across < right; across++)
        {
            int i = (at * Width + across) * 4;
            r += Pixels[i];
            g += Pixels[i + 1];
            b += Pixels[i + 2];
        }
        float count = (right - left) * (bottom - top) * 255f;
        return new Color(r / count, g / count, b / count);
    }

    /// <summary>Fails when a block's colour is further off than an eye would forgive.</summary>
    public void AssertBlock(float x, float y, string color, float tolerance = 0.05f, string? about = null)
    {
        Assert.That(Color.TryParse(color, out var expected), Is.True);
        var found = Block(x, y);
        float off = Math.Max(Math.Abs(found.R - expected.R), Math.Max(Math.Abs(found.G - expected.G), Math.Abs(found.B - expected.B)));
        Assert.That(
            off,
            Is.LessThan(tolerance),
            $"{about ?? $"at {x}, {y}"}: #{found.Packed & 0xFF:X2}{found.Packed >> 8 & 0xFF:X2}{found.Packed >> 16 & 0xFF:X2} instead of {color}"
        );
    }

    public void AssertAll(params (float X, float Y, string Color)[] blocks)
    {
        foreach (var (x, y, color) in blocks)
            AssertBlock(x, y, color);
    }
}
