namespace Zuvivi.Vosk;

public static class StringTools
{
    public static string Combine(params string?[] contents) => string.Concat(contents);

    /// <summary>True for letters, digits and underscores, at least one.</summary>
    public static bool IsStringOnlyContainEnglishNumber(string content) =>
        content.Length > 0 && content.All(c => c == '_' || char.IsAsciiLetterOrDigit(c));

    /// <summary>A file's name without folder and extension; empty when the path lacks one of them.</summary>
    public static string GetFileNamePath(string path)
    {
        path = path.Replace('\\', '/');
        int slash = path.LastIndexOf('/');
        int point = path.LastIndexOf('.');
        return slash >= 0 && point > slash ? path[(slash + 1)..point] : "";
    }
}

public static class IOExtentions
{
    public static string CreateDirIfNotExists(string dirFullPath)
    {
        Directory.CreateDirectory(dirFullPath);
        return dirFullPath;
    }

    public static void DeleteDirIfExists(string dirFullPath)
    {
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
        bool exists = File.Exists(fileFullPath);
        File.Delete(fileFullPath);
        return exists;
    }

    public static string CombinePath(string selfPath, string toCombinePath) => Path.Combine(selfPath, toCombinePath);
}
