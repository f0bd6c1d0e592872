namespace Zuvivi.Persistence;

// Members of the agreed interface that the game itself doesn't use.
public static partial class QVFileHandler
{
    public static bool DeleteFolder(string folder, bool recursive) => Try(() => Directory.Delete(folder, recursive), "File DeleteFolder error");
}
