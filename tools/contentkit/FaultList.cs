namespace Zuvivi.Tools.Contents;

/// <summary>Collects the content's errors, each with its location.</summary>
internal sealed class FaultList
{
    private readonly List<ContentFault> faults = [];

    public IReadOnlyList<ContentFault> Faults => faults;

    /// <summary>Texts, pictures and sounds that are still to be made. They don't stop a build, since the game gets along without.</summary>
    public List<ContentFault> Unmade { get; } = [];

    /// <summary>Terms that a language doesn't have yet. Players see the English text meanwhile.</summary>
    public List<(string Language, string File, string Term)> Untranslated { get; } = [];

    public void Add(string file, int line, int column, string text) => faults.Add(new ContentFault(file, line, column, text));

    public void Add(Cell cell, string text) => Add(cell.Row.File.Path, cell.Row.Line, cell.ColumnInFile, $"{cell.Header}: {text}");

    public void AddUnmade(string file, int line, string text) => Unmade.Add(new ContentFault(file, line, 1, text));

    public void AddUnmade(Cell cell, string text) =>
        Unmade.Add(new ContentFault(cell.Row.File.Path, cell.Row.Line, cell.ColumnInFile, $"{cell.Header}: {text}"));
}
