/*
 * Copies chosen folders of the content into a temporary folder, where a test can write, replace or
 * delete files without touching the real ones. Disposing it deletes the whole folder.
 */
namespace Zuvivi.Tests;

/// <summary>A temporary copy of some folders of the content, to plant faults in.</summary>
internal sealed class ScratchContent : IDisposable
{
    public ScratchContent(string root, params string[] parts)
    {
        string content = Path.Combine(root, "content");
        // Parts that don't exist are skipped, and the copies keep their paths relative to the
        // content folder.
        foreach (
            string file in parts.Select(part => Path.Combine(content, part)).Where(Directory.Exists).SelectMany(part => Files(part, "*"))
        )
            Write(Path.GetRelativePath(content, file), File.ReadAllText(file));
    }

    /// <summary>
    /// The initializer runs before the body of the constructor, which already writes into this
    /// folder.
    /// </summary>
    public string Folder { get; } = Directory.CreateTempSubdirectory("zuvivi-check-").FullName;

    public void Write(string file, string text)
    {
        string path = Path.Combine(Folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>
    /// The match is exact in case, and a text that doesn't occur leaves the file with the same
    /// content and no error.
    /// </summary>
    public void Replace(string file, string old, string by) =>
        Write(file, File.ReadAllText(Path.Combine(Folder, file)).Replace(old, by, StringComparison.Ordinal));

    public void ReplaceEverywhere(string part, string old, string by) =>
        Array.ForEach(Files(Path.Combine(Folder, part), "*"), file => Replace(file, old, by));

    /// <summary>Deletes the file of that name, in whichever folder it lies.</summary>
    public void Delete(string name) => File.Delete(Files(Folder, name).Single());

    public void Dispose() => Directory.Delete(Folder, recursive: true);

    private static string[] Files(string folder, string pattern) => Directory.GetFiles(folder, pattern, SearchOption.AllDirectories);
}
