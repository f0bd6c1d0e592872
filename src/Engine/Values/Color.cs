using System.Globalization;

namespace Zuvivi.Engine;

/// <summary>A colour with straight alpha, each channel from 0 to 1. On the board the channels are factors instead.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);

    public static Color Black => new(0, 0, 0);

    public static Color Clear => default;

    /// <summary>What leaves a board sprite as it is: hue × 1, saturation × 2 × 0.5, brightness × 2 × 0.5.</summary>
    public static Color Unchanged => new(1, 0.5f, 0.5f);

    public static Color FromBytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Reads "#RGB", "#RRGGBB" or "#RRGGBBAA", with or without the sign.</summary>
    public static bool TryParse(string? text, out Color color)
    {
        color = default;
        var hex = text.AsSpan().Trim().TrimStart('#');
        if (hex.Length == 3)
            hex = string.Create(6, hex.ToString(), (to, from) =>
            {
                for (int i = 0; i < 6; i++)
                    to[i] = from[i / 2];
            });
        if (hex.Length is not (6 or 8) || !uint.TryParse(hex, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value))
            return false;
        if (hex.Length == 6)
            value = value << 8 | 0xFF;
        color = FromBytes((int)(value >> 24), (int)(value >> 16 & 0xFF), (int)(value >> 8 & 0xFF), (int)(value & 0xFF));
        return true;
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color from, Color to, float part) =>
        new(
            from.R + (to.R - from.R) * part,
            from.G + (to.G - from.G) * part,
            from.B + (to.B - from.B) * part,
            from.A + (to.A - from.A) * part
        );

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Four bytes in the order red, green, blue, alpha, red lowest.</summary>
    public uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    private static uint Byte(float channel) => (uint)(Math.Clamp(channel, 0, 1) * 255 + 0.5f);
}
