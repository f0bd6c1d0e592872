using System.Buffers;
using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>A string builder on pooled memory, for texts of megabytes that are built often.</summary>
internal sealed class TextBuffer : IDisposable
{
    private char[] chars = ArrayPool<char>.Shared.Rent(1 << 10);
    private int length;

    public ReadOnlySpan<char> Text => chars.AsSpan(0, length);

    public void Append(char c)
    {
        if (length == chars.Length)
            Grow(1);
        chars[length++] = c;
    }

    public void Append(ReadOnlySpan<char> text)
    {
        if (text.Length > chars.Length - length)
            Grow(text.Length);
        text.CopyTo(chars.AsSpan(length));
        length += text.Length;
    }

    public void Append<T>(T value, ReadOnlySpan<char> format)
        where T : ISpanFormattable
    {
        int written;
        while (!value.TryFormat(chars.AsSpan(length), out written, format, CultureInfo.InvariantCulture))
            Grow(32);
        length += written;
    }

    public override string ToString() => new(chars, 0, length);

    public void Dispose()
    {
        ArrayPool<char>.Shared.Return(chars);
        chars = [];
        length = 0;
    }

    private void Grow(int more)
    {
        char[] larger = ArrayPool<char>.Shared.Rent(Math.Max(length + more, chars.Length * 2));
        chars.AsSpan(0, length).CopyTo(larger);
        ArrayPool<char>.Shared.Return(chars);
        chars = larger;
    }
}
