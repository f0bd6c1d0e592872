namespace Zuvivi.Persistence;

/// <summary>File operations that report their failures instead of throwing.</summary>
public static partial class QVFileHandler
{
    /// <summary>Replaces a file atomically. A failure is shown to the player: the disk may be full.</summary>
    public static bool Write(string path, byte[] bytes)
    {
        if (Try(() => SafeFile.Write(path, bytes), "File Write eror"))
            return true;
        if (!QVSaveLoad.IsQuiet)
            TellDataError("Dialogs/SaveFailedDesc");
        return false;
    }

    public static byte[]? Read(string path)
    {
        byte[]? bytes = null;
        Try(() => bytes = File.ReadAllBytes(path), "File Read error");
        return bytes;
    }

    public static bool Delete(string path) => Try(() => File.Delete(path), "File Delete error");

    public static bool Move(string fromPath, string toPath) => Try(() => File.Move(fromPath, toPath), "File Move Error");

    public static bool Copy(string fromPath, string toPath) => Try(() => File.Copy(fromPath, toPath, true), "File Copy error");

    public static bool Exists(string path) => File.Exists(path);

    public static bool ExistsFolder(string folder) => Directory.Exists(folder);

    public static void CreateFolder(string folder) => Directory.CreateDirectory(folder);

    public static string[] GetAllFiles(string folder) => Directory.GetFiles(folder);

    /// <summary>Tells the player that data can't be written or read. False while there is no screen at all.</summary>
    public static bool TellDataError(
        string text = "Dialogs/DataErrorDesc",
        string button = "UI/Btn/OK",
        Action? onButton = null,
        string detail = ""
    ) => QVSaveLoad.Steps.TellDataError(text, button, onButton, detail);

    private static bool Try(Action action, string message)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            MyDebug.LogErrorSp(e, message);
            return false;
        }
    }
}
