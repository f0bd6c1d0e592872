namespace Zuvivi.Tools.Contents;

/// <summary>One language's file of texts, with the line of each term.</summary>
internal sealed class TextSource
{
    public TextSource(string path, FaultList faults)
    {
        FilePath = path;
        try
        {
            foreach (var (term, text, line) in TextTable.Lines(File.ReadAllText(path)))
            {
                if (!Terms.TryAdd(term, (text, line)))
                    faults.Add(path, line, 1, $"{term} stands here twice");
            }
        }
        catch (FormatException e)
        {
            faults.Add(path, 1, 1, e.Message);
        }
    }

    public string FilePath { get; }

    public Dictionary<string, (string Text, int Line)> Terms { get; } = new(StringComparer.Ordinal);
}
