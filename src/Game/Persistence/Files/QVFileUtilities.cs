namespace Zuvivi.Persistence;

/// <summary>File name helpers.</summary>
public static class QVFileUtilities
{
    public static string GetFilename(string path) => Path.GetFileNameWithoutExtension(path);

    public static string AddExtension(string path, string extension) => path + "." + extension;

    public static bool HasExtension(string path, string extension) =>
        string.Equals(Path.GetExtension(path), "." + extension, StringComparison.OrdinalIgnoreCase);

    public static bool HasSuffix(string path, string suffix) => GetFilename(path).EndsWith(suffix, StringComparison.Ordinal);
}
