namespace Zuvivi.Content;

/// <summary>
/// One language's texts by term. The file holds a line for each, "Term: text", under the heading "[Group]" that begins
/// its terms; "\n" breaks a line of the text, and a line beginning with # is a remark.
/// </summary>
public static class TextTable
{
    public static Dictionary<string, string> Read(string file)
    {
        var texts = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (var (term, text, _) in Lines(file))
            texts[term] = text;
        return texts;
    }

    /// <summary>The terms as they stand in the file, with the number of their line.</summary>
    public static IEnumerable<(string Term, string Text, int Line)> Lines(string file)
    {
        string group = "";
        int number = 0;
        foreach (var entry in file.AsSpan().EnumerateLines())
        {
            number++;
            if (entry is [] or ['#', ..])
                continue;
            if (entry is ['[', .. var name, ']'])
            {
                group = name.ToString() + "/";
                continue;
            }
            int end = entry.IndexOf(": ");
            if (end < 0)
                throw new FormatException($"Line {number} is neither a group nor \"Term: text\": {entry}");
            yield return (group + entry[..end].ToString(), entry[(end + 2)..].ToString().Replace("\\n", "\n", StringComparison.Ordinal), number);
        }
    }
}
