namespace Zuvivi.Tools.Contents;

/// <summary>A line of a pending list or of the link exceptions, without its // comment.</summary>
internal sealed record ListEntry(string Name, string File, int Line)
{
    /// <summary>Whether the line is for the link check ("link Type.member", "component Type") instead of naming content.</summary>
    public bool IsWiring => Name.Split(' ') is ["link" or "component", _];

    public static IEnumerable<ListEntry> Read(IEnumerable<string> files) =>
        files.SelectMany(file => System.IO.File.ReadLines(file).Select((text, index) => new ListEntry(text.Split("//")[0].Trim(), file, index + 1)))
            .Where(entry => entry.Name.Length > 0);
}
