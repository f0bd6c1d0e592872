namespace Zuvivi.Engine;

/// <summary>Premultiplies colours by alpha; otherwise soft edges would get white fringes.</summary>
internal static class Alpha
{
    public static void Premultiply(ReadOnlySpan<byte> straight, Span<byte> to)
    {
        for (int i = 0; i + 3 < straight.Length; i += 4)
        {
            int alpha = straight[i + 3];
            if (alpha == 255)
            {
                straight.Slice(i, 4).CopyTo(to[i..]);
                continue;
            }
            to[i] = Times(straight[i], alpha);
            to[i + 1] = Times(straight[i + 1], alpha);
            to[i + 2] = Times(straight[i + 2], alpha);
            to[i + 3] = (byte)alpha;
        }

        static byte Times(int colour, int alpha) => (byte)((colour * alpha + 127) / 255);
    }
}
