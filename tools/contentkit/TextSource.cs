using System.Text;

namespace Zuvivi.Tools.Contents;

/// <summary>One language's folder of texts, with the place of each term.</summary>
internal sealed class TextSource
{
    private readonly string[] files;

    public TextSource(string folder, FaultList faults)
    {
        Folder = folder;
        files = [.. Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal)];
        foreach (string path in files)
        {
            try
            {
                foreach (var (term, text, line) in TextTable.Lines(File.ReadAllText(path)))
                {
                    if (!term.Contains('/'))
                        faults.Add(path, line, 1, $"{term} stands under no [Group]");
                    else if (!Terms.TryAdd(term, (text, path, line)))
                        faults.Add(
                            path,
                            line,
                            1,
                            $"{term} stands twice: also in {Path.GetFileName(Terms[term].File)}, line {Terms[term].Line}"
                        );
                }
            }
            catch (FormatException e)
            {
                faults.Add(path, 1, 1, e.Message);
            }
        }
    }

    public string Folder { get; }

    public Dictionary<string, (string Text, string File, int Line)> Terms { get; } = new(StringComparer.Ordinal);

    /// <summary>All files as the one that the game reads.</summary>
    public byte[] Export() => Encoding.UTF8.GetBytes(string.Join('\n', files.Select(File.ReadAllText)));
}
