using System.Text;

namespace Zuvivi.Engine;

/// <summary>Writes files so that a crash or a full disk leaves the old file whole.</summary>
public static class SafeFile
{
    /// <summary>Replaces a file in one step: it holds either the old content or the new.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var fresh = path + ".new";
        using (var file = new FileStream(fresh, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        HeldFile.Replace(fresh, path);
    }

    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    /// <summary>The file's content, or null when there is no such file.</summary>
    public static byte[]? Read(string path)
    {
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }

    public static string? ReadText(string path) => Read(path) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>Moves a damaged file out of the way, so that it can still be looked at.</summary>
    /// <returns>Where it is now; its old place when it can't be moved.</returns>
    public static string SetAside(string path)
    {
        int number = 1;
        while (File.Exists($"{path}.damaged{number}"))
            number++;
        var aside = $"{path}.damaged{number}";
        try
        {
            File.Move(path, aside);
            return aside;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return path;
        }
    }
}
