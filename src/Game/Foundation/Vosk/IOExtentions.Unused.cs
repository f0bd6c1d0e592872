/*
 * Small helpers for folders, files and paths.
 */
namespace Zuvivi.Vosk;

// The game itself doesn't call these.
public static partial class IOExtentions
{
    public static string CreateDirIfNotExists(string dirFullPath)
    {
        // Does nothing when the folder exists, and creates missing parents too.
        Directory.CreateDirectory(dirFullPath);
        return dirFullPath;
    }

    public static void DeleteDirIfExists(string dirFullPath)
    {
        // Directory.Delete throws for a missing folder, hence the check.
        if (Directory.Exists(dirFullPath))
            Directory.Delete(dirFullPath, recursive: true);
    }

    /// <summary>Leaves the folder there and empty.</summary>
    public static void EmptyDirIfExists(string dirFullPath)
    {
        DeleteDirIfExists(dirFullPath);
        Directory.CreateDirectory(dirFullPath);
    }

    public static bool DeleteFileIfExists(string fileFullPath)
    {
        // Asked before deleting, as File.Delete doesn't tell whether the file was there.
        bool exists = File.Exists(fileFullPath);
        File.Delete(fileFullPath);
        return exists;
    }

    /// <summary>
    /// A rooted second path replaces the first.
    /// </summary>
    public static string CombinePath(string selfPath, string toCombinePath) => Path.Combine(selfPath, toCombinePath);
}
