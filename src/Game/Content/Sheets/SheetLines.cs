namespace Zuvivi.Content;

/// <summary>Walks a sheet's text line by line. Lines end with CR LF; a file with bare line feeds reads the same.</summary>
internal struct SheetLines(string text)
{
    private int start;
    private int end;

    /// <summary>The number of lines read so far.</summary>
    public int Index { get; private set; }

    public readonly bool AtEnd => start >= text.Length;

    public readonly int Count => text.AsSpan().Count('\n') + 1;

    /// <summary>The next line without its end.</summary>
    public ReadOnlySpan<char> Next()
    {
        if (AtEnd)
            throw new EndOfStreamException("The sheet ends in the middle of a row.");
        int first = start;
        int feed = text.IndexOf('\n', first);
        end = feed < 0 ? text.Length : feed;
        start = end + 1;
        if (end > first && text[end - 1] == '\r')
            end--;
        Index++;
        return text.AsSpan(first, end - first);
    }

    /// <summary>The next lines as one text, with the line ends between them.</summary>
    public string Take(int count)
    {
        if (count < 1)
            throw new FormatException("A text of several lines must have one at least.");
        int first = start;
        for (; count > 0; count--)
            Next();
        return text[first..end];
    }
}
