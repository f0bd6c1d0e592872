namespace Zuvivi.Tools;

/// <summary>A line of a recipe without its comment, and where it stands.</summary>
public sealed record SourceLine(string File, int Number, string Text)
{
    public string[] Words => Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The files of a folder and of those below it, in a fixed order.</summary>
    public static IEnumerable<string> FilesOf(string folder, string pattern) =>
        Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal);

    /// <summary>The lines of a file that are neither empty nor comments.</summary>
    public static IEnumerable<SourceLine> Read(string file) =>
        System
            .IO.File.ReadLines(file)
            .Select((text, index) => new SourceLine(file, index + 1, text.Split("//")[0].Trim()))
            .Where(line => line.Text.Length > 0);

    /// <summary>A fault in the compiler's form, which the build shows and an editor can jump to.</summary>
    public string Describe(string fault) => $"{Path.GetFullPath(File)}({Number},1): error CONTENT: {fault}";

    public SourceFault Fault(string fault) => new(Describe($"'{Text}': {fault}"));
}

/// <summary>A recipe can't be read. The message names file and line.</summary>
public sealed class SourceFault(string message) : Exception(message);
