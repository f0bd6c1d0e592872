namespace Zuvivi.Vosk;

public static partial class StringTools
{
    public static string Combine(params string?[] contents) => string.Concat(contents);

    /// <summary>A file's name without folder and extension; empty when the path lacks one of them.</summary>
    public static string GetFileNamePath(string path)
    {
        path = path.Replace('\\', '/');
        int slash = path.LastIndexOf('/');
        int point = path.LastIndexOf('.');
        return slash >= 0 && point > slash ? path[(slash + 1)..point] : "";
    }
}

public static partial class IOExtentions { }
