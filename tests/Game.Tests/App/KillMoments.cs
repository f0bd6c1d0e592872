namespace Zuvivi.Tests.App;

/// <summary>
/// Copies the data folder after each write to the save database: what a program would find that was killed at that moment.
/// </summary>
internal sealed class KillMoments
{
    private readonly string source;
    private readonly string target;

    /// <param name="target">The folder for the copies. It must not lie in the data folder.</param>
    public KillMoments(string source, string target)
    {
        (this.source, this.target) = (source, target);
        QVSyncManager.Instance!.TryWriteAll();
        ((QVSyncManagerSQLite)QVSyncManager.Instance!).Written = Copy;
    }

    /// <summary>The copies, oldest first.</summary>
    public List<string> Folders { get; } = [];

    public void Copy()
    {
        string folder = Path.Combine(target, $"{Folders.Count:000}");
        Copy(source, folder);
        Folders.Add(folder);
    }

    public static void Copy(string source, string target)
    {
        Directory.CreateDirectory(target);
        foreach (
            string path in Directory
                .GetFiles(source, "*", SearchOption.AllDirectories)
                .Where(static path => Path.GetFileName(path) is not ("saves.lock" or "in-use"))
        )
        {
            string copy = Path.Combine(target, Path.GetRelativePath(source, path));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // The game keeps its databases open, and writes to them.
            using var from = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            using var to = File.Create(copy);
            from.CopyTo(to);
        }
    }
}
