namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public static partial class QVFileHandler
{
    public static bool DeleteFolder(string folder, bool recursive) =>
        Try(() => Directory.Delete(folder, recursive), "File DeleteFolder error");
}
