namespace Zuvivi.Engine;

/// <summary>Colours inside a text: "[RRGGBB]" or "[RRGGBBAA]" begins one, "[-]" goes back to the one before.</summary>
public static class TextMarkup
{
    // A zero-width character that keeps what follows a bracket from being read as a colour.
    private const char Stop = '\u2060';

    /// <summary>A player's text, made safe for use within a text with colours.</summary>
    public static string Escape(string text) => text.Contains('[') ? text.Replace("[", $"[{Stop}") : text;

    /// <summary>The text without its colours.</summary>
    public static string Strip(string text)
    {
        if (!text.Contains('['))
            return text;
        var plain = new System.Text.StringBuilder(text.Length);
        for (int i = 0; i < text.Length; )
        {
            int length = Read(text, i, out _);
            if (length == 0)
                plain.Append(text[i++]);
            i += length;
        }
        return plain.ToString();
    }

    /// <summary>Length of the mark that begins at a place, 0 for none; the colour is none for "[-]".</summary>
    internal static int Read(ReadOnlySpan<char> text, int at, out Color? color)
    {
        color = null;
        if (text[at] != '[')
            return 0;
        var rest = text[at..];
        if (rest.StartsWith("[-]"))
            return 3;
        foreach (int digits in (ReadOnlySpan<int>)[6, 8])
        {
            if (
                rest.Length < digits + 2
                || rest[digits + 1] != ']'
                || !uint.TryParse(rest.Slice(1, digits), System.Globalization.NumberStyles.AllowHexSpecifier, null, out uint value)
            )
                continue;
            if (digits == 6)
                value = value << 8 | 0xFF;
            color = Color.FromBytes((int)(value >> 24), (int)(value >> 16 & 0xFF), (int)(value >> 8 & 0xFF), (int)(value & 0xFF));
            return digits + 2;
        }
        return 0;
    }
}
