namespace Zuvivi;

/// <summary>Replaces files that another program may hold for a moment. The services compile this class as well.</summary>
internal static class HeldFile
{
    private const int LongestWait = 320;

    /// <summary>Moves a file onto another. On Windows that fails while a virus scanner or a cloud folder's program reads one of them.</summary>
    public static void Replace(string fresh, string path)
    {
        for (int wait = 10; ; wait *= 2)
        {
            try
            {
                File.Move(fresh, path, overwrite: true);
                return;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException && wait <= LongestWait)
            {
                Thread.Sleep(wait);
            }
        }
    }
}
