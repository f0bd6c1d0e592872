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
        foreach (string line in file.Split('\n'))
        {
            string entry = line.TrimEnd('\r');
            number++;
            if (entry.Length == 0 || entry[0] == '#')
                continue;
            if (entry[0] == '[' && entry[^1] == ']')
            {
                group = entry[1..^1] + "/";
                continue;
            }
            int end = entry.IndexOf(": ", StringComparison.Ordinal);
            if (end < 0)
                throw new FormatException($"Line {number} is neither a group nor \"Term: text\": {entry}");
            yield return (group + entry[..end], entry[(end + 2)..].Replace("\\n", "\n", StringComparison.Ordinal), number);
        }
    }
}
