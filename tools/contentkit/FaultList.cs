namespace Zuvivi.Tools.Contents;

/// <summary>Gathers the faults of the content, each with its place.</summary>
internal sealed class FaultList
{
    private readonly List<ContentFault> faults = [];
    private readonly SortedSet<string> missing = new(StringComparer.Ordinal);

    public IReadOnlyList<ContentFault> Faults => faults;

    /// <summary>Texts that are still to be written. They don't stop a build, since the game shows something in their place.</summary>
    public List<ContentFault> Unwritten { get; } = [];

    /// <summary>Pictures and sounds that the content names and nobody has made yet.</summary>
    public IReadOnlyCollection<string> Missing => missing;

    public void Add(string file, int line, int column, string text) => faults.Add(new ContentFault(file, line, column, text));

    public void Add(Cell cell, string text) => Add(cell.Sheet.Path, cell.Row.Line, cell.Column + 1, $"{cell.Header}: {text}");

    public void AddUnwritten(string file, int line, string text) => Unwritten.Add(new ContentFault(file, line, 1, text));

    public void AddMissing(string what) => missing.Add(what);
}
