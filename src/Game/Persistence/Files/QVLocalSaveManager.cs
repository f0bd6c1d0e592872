namespace Zuvivi.Persistence;

/// <summary>
/// Keeps each record as a file of its own, for when there is no database. A file is replaced in one step, so it holds
/// either the old record or the new. Names ending in "_TEMP" stem from older games that were stopped between two steps.
/// </summary>
public sealed partial class QVLocalSaveManager(string saveDirectory)
{
    public const string EXTENSION = "txt";
    public const string SUFFIX_TEMP = "_TEMP";
    private const string SuffixBackup = "_BACKUP";

    private readonly Dictionary<string, byte[]> unsaved = [];

    /// <summary>A record waits for <see cref="RetryUnsaved"/>.</summary>
    public bool HasUnsaved => unsaved.Count > 0;

    public string GetSavePath() => Path.Combine(DataFolder.Path, saveDirectory);

    public string GetFilePath(string fileId) => PathOf(fileId);

    public string GetTempPath(string fileId) => PathOf(fileId + SUFFIX_TEMP);

    // File ids can come from a cloud copy; none may lead out of the folder.
    private string PathOf(string name) =>
        name == Path.GetFileName(name) && name.Length > 0
            ? Path.Combine(GetSavePath(), QVFileUtilities.AddExtension(name, EXTENSION))
            : throw new ArgumentException($"{name} is no file id.");

    public void SaveOrKeepForRetry(byte[] bytes, string fileId)
    {
        if (!SaveBinaryData(bytes, fileId))
            unsaved[fileId] = bytes;
    }

    /// <summary>Writes the records whose last save failed.</summary>
    public void RetryUnsaved()
    {
        foreach (var (fileId, bytes) in unsaved.ToList())
            SaveBinaryData(bytes, fileId);
    }

    /// <summary>True when the file now holds the bytes.</summary>
    public bool SaveBinaryData(byte[] bytes, string fileId)
    {
        try
        {
            if (!QVFileHandler.Write(GetFilePath(fileId), bytes))
                return false;
            unsaved.Remove(fileId);
            if (File.Exists(GetTempPath(fileId)))
                QVFileHandler.Delete(GetTempPath(fileId));
            return true;
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $"[Local Save error] Move operation failed for {fileId}.");
            return false;
        }
    }

    /// <summary>The record's bytes, those of an interrupted save when there are no others; null when nothing can be read.</summary>
    public byte[]? LoadBinaryData(string fileId)
    {
        try
        {
            string path = GetFilePath(fileId);
            string temporary = GetTempPath(fileId);
            if (File.Exists(path) && QVFileHandler.Read(path) is { } bytes)
                return bytes;
            if (!File.Exists(temporary))
                return null;
            bytes = QVFileHandler.Read(temporary);
            if (!QVFileHandler.Move(temporary, path))
                Session.Log.Warning($"[Local Save] Moving operation failed while loading for {fileId}.");
            return bytes;
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $"[LoadBinaryData error] Moving operation failed while loading for {fileId}.");
            return null;
        }
    }

    /// <summary>All records by file id; an unreadable file gives none.</summary>
    public Dictionary<string, byte[]?>? LoadAllBinaryData()
    {
        try
        {
            var all = new Dictionary<string, byte[]?>();
            var files = SaveFiles();
            foreach (string path in files.Where(IsRecord))
                all.TryAdd(IdOf(path), QVFileHandler.Read(path));
            foreach (string path in files.Where(IsTemporary))
            {
                if (all.ContainsKey(IdOf(path)))
                    continue;
                MyDebug.LogErrorSp("Found temp file without save file: " + QVFileUtilities.GetFilename(path));
                all.Add(IdOf(path), QVFileHandler.Read(path));
            }
            return all;
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "LoadAllBinaryData error!");
            return null;
        }
    }

    public bool HasBinaryFile(string fileId) => File.Exists(GetFilePath(fileId)) || File.Exists(GetTempPath(fileId));

    public void DeleteBinaryFile(string fileId)
    {
        unsaved.Remove(fileId);
        try
        {
            File.Delete(GetFilePath(fileId));
            File.Delete(GetTempPath(fileId));
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "DeleteBinaryFile error!");
        }
    }

    /// <summary>All files that count as saves, interrupted and backed up ones included.</summary>
    public int GetBinaryFileCount() => SaveFiles().Length;

    public void DeleteAllBinaryFiles()
    {
        Session.Log.Warning("[Local Save] Deleting all saves.");
        unsaved.Clear();
        foreach (string path in SaveFiles())
            QVFileHandler.Delete(path);
        QVSaveLoad.Steps.Report("delete_binary");
    }

    /// <summary>Moves all saves into a folder beside them, where nothing reads or deletes them.</summary>
    public void MoveAllBinaryFilesAside()
    {
        unsaved.Clear();
        string folder = Path.Combine(GetSavePath(), "moved_" + QVSaveDirectory.GetNewName());
        QVFileHandler.CreateFolder(folder);
        foreach (string path in SaveFiles())
            QVFileHandler.Move(path, Path.Combine(folder, Path.GetFileName(path)));
        QVSaveLoad.Steps.Report("delete_binary");
    }

    internal string[] SaveFiles() =>
        [.. QVFileHandler.GetAllFiles(GetSavePath()).Where(path => QVFileUtilities.HasExtension(path, EXTENSION) && IsSave(path))];

    // The folder may hold the player's own text files too. A save has a known name, or binary content.
    private static bool IsSave(string path)
    {
        if (QVSaveLoad.IsKnownFileId(IdOf(path).Replace(SuffixBackup, "", StringComparison.Ordinal)))
            return true;
        try
        {
            // The reader follows a byte order mark, so UTF-16 text has no zero characters either.
            using var reader = new StreamReader(path);
            Span<char> start = stackalloc char[256];
            return start[..reader.ReadBlock(start)].Contains('\0');
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static bool IsTemporary(string path) => QVFileUtilities.HasSuffix(path, SUFFIX_TEMP);

    private static bool IsRecord(string path) => !IsTemporary(path) && !QVFileUtilities.HasSuffix(path, SuffixBackup);

    private static string IdOf(string path) => QVFileUtilities.GetFilename(path).Replace(SUFFIX_TEMP, "", StringComparison.Ordinal);
}
