using Records = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Persistence.IBinarySerialization>;

namespace Zuvivi.Persistence;

/// <summary>
/// The one way to save and load. Records go by file ids, into the database or, when none can be made, into save files.
/// </summary>
public static partial class QVSaveLoad
{
    private static State My => Session.Of<State>();

    /// <summary>The save files. Made when the game starts.</summary>
    public static QVLocalSaveManager localManager
    {
        get => My.LocalManager ??= new QVLocalSaveManager(QVSaveDirectory.current);
        set => My.LocalManager = value;
    }

    public static QVCloudSaveManager? cloudManager
    {
        get => My.CloudManager;
        set => My.CloudManager = value;
    }

    /// <summary>Something is on its way to the disk, or can't be written.</summary>
    public static bool IsWriting => QVSyncManager.IsEnabled ? QVSyncManager.Instance is { HasPending: true } : localManager.HasUnsaved;

    /// <summary>The game hands them over when it starts.</summary>
    internal static SaveSteps Steps
    {
        get => My.Steps;
        set => My.Steps = value;
    }

    /// <summary>The caller of the running save tells the player of a failure itself.</summary>
    internal static bool IsQuiet
    {
        get => My.IsQuiet;
        set => My.IsQuiet = value;
    }

    public static void Save(IBinarySerialization record, string fileId) => Save(new Records { [fileId] = record });

    /// <summary>Waits until all that was to be saved is on the disk. False while that is full or away: the rest is tried again.</summary>
    public static bool TryWriteAll() => QVSyncManager.IsEnabled ? QVSyncManager.Instance?.TryWriteAll() != false : !localManager.HasUnsaved;

    /// <summary>Saves all of them together: after a crash either all are there or none. They are on the disk when this returns.</summary>
    /// <param name="isAwaited">False for what nothing depends on: it is written while the game goes on.</param>
    public static void Save(Records records, bool isAwaited = true)
    {
        if (
            records
                .FirstOrDefault(static entry =>
                    entry.Value is not (ClearedFile or SaveData_Level or SaveData_LevelStats) && !IsKnownFileId(entry.Key)
                )
                .Key is
            { } unknown
        )
            Session.Log.Error($"The kind of the record {unknown} isn't listed, so it can't go to another computer.");
        if (TryHoldBack(records))
            return;
        UnreadableSaves.TellPlayer();
        if (IsNothingSaved)
        {
            UnreadableSaves.Remind();
            return;
        }
        foreach (string fileId in records.Keys)
            Batch.AwaitingLevel.Remove(fileId);
        Steps.BeforeSave();
        if (QVSyncManager.IsEnabled)
        {
            if (QVSyncManager.Instance is not { } manager)
            {
                Session.Log.Warning("Nothing is saved: the save database isn't open.");
                return;
            }
            var action = new QVSyncAction(SyncType.Asynchronous);
            foreach (var (fileId, record) in records)
            {
                if (record is ISyncObject syncRecord)
                    action.Add(SyncAction_ReplaceFile.Taking(fileId, syncRecord.Export()));
            }
            manager.ApplyActionToGameState(action);
            if (isAwaited)
                manager.Flush(SyncType.Synchronous, _ => { });
            return;
        }
        foreach (var (fileId, record) in records)
        {
            if (record is ClearedFile)
                localManager.DeleteBinaryFile(fileId);
            else if (Serialize(record) is { Length: > 0 } bytes)
                localManager.SaveOrKeepForRetry(bytes, fileId);
        }
    }

    /// <summary>Saves prepared files; the callback tells whether they are on the disk.</summary>
    public static void SaveAllSyncObjects(IEnumerable<KeyValuePair<string, QVSyncObject>> files, Action<bool>? callback)
    {
        var action = new QVSyncAction(SyncType.Asynchronous);
        foreach (var (fileId, content) in files)
            action.Add(new SyncAction_ReplaceFile(fileId, content));
        if (QVSyncManager.Instance is { } manager && manager.ApplyActionToGameState(action))
        {
            manager.Flush(SyncType.Synchronous, result => callback?.Invoke(result));
            return;
        }
        QVSaveLoad.Steps.Report("apply_fail");
        callback?.Invoke(false);
    }

    public static void SaveAllSyncObjects(Records records, Action<bool>? callback)
    {
        if (!QVSyncManager.IsEnabled)
        {
            Save(records);
            callback?.Invoke(true);
            return;
        }
        var files = new List<KeyValuePair<string, QVSyncObject>>();
        foreach (var (fileId, record) in records)
        {
            if (record is ISyncObject syncRecord)
                files.Add(new(fileId, syncRecord.Export()));
        }
        if (files.Count > 0)
            SaveAllSyncObjects(files, callback);
        else
            callback?.Invoke(true);
    }

    /// <summary>
    /// The record of a file id, or null. None also stands for a record that can't be read: that one is kept aside, and
    /// <see cref="UnreadableSaves"/> knows it.
    /// </summary>
    public static T? Load<T>(string fileId)
        where T : class, new()
    {
        if (Unwritten(fileId) is { } unwritten and (T or ClearedFile))
            return unwritten as T;
        if (!QVSyncManager.IsEnabled)
            return LoadFile<T>(fileId);
        if (
            QVSyncManager.Instance is not { } manager
            || manager.GetGameSyncFile(fileId) is not { } file
            || file.IsEmpty()
            || new T() is not ISyncObject record
        )
            return null;
        try
        {
            record.Import(file);
            return (T)record;
        }
        catch (Exception e)
        {
            Session.Log.Warning(e.ToString());
            UnreadableSaves.Add(fileId, file.WriteToJson());
            return null;
        }
    }

    private static T? LoadFile<T>(string fileId)
        where T : class, new()
    {
        if (!localManager.HasBinaryFile(fileId))
            return null;
        byte[]? bytes = localManager.LoadBinaryData(fileId);
        var record = bytes is null ? null : Deserialize<T>(bytes);
        if (record is null)
            UnreadableSaves.Add(fileId, bytes);
        return record;
    }

    /// <summary>The record in a byte form, or null when the bytes aren't a whole record.</summary>
    public static T? Deserialize<T>(byte[] bytes)
        where T : class, new() =>
        new T() is IBinarySerialization record && TryRead(record, bytes, e => Session.Log.Warning(e.ToString())) ? (T)record : null;

    private static bool TryRead(IBinarySerialization record, byte[] bytes, Action<Exception> report)
    {
        try
        {
            using var reader = new QVBinaryReader(bytes);
            record.Read(reader);
            // A header view reads only the start; any other record with bytes left over is from a newer version.
            if (reader.BytesLeft > 0 && record is not SaveData_LevelVersion)
                throw new InvalidDataException($"{reader.BytesLeft} bytes are left after a {record.GetType().Name}.");
            return true;
        }
        catch (Exception e)
        {
            report(e);
            return false;
        }
    }

    public static byte[]? Serialize(IBinarySerialization record)
    {
        try
        {
            using var writer = new QVBinaryWriter();
            record.Write(writer);
            return writer.ToArray();
        }
        catch (Exception e)
        {
            Session.Log.Error(e.ToString());
            return null;
        }
    }

    /// <summary>Something is saved under the file id.</summary>
    public static bool HasGameData(string fileId) =>
        Unwritten(fileId) is { } unwritten ? unwritten is not ClearedFile
        : QVSyncManager.IsEnabled ? QVSyncManager.Instance is { } manager && !manager.GetGameSyncFile(fileId).IsEmpty()
        : localManager.HasBinaryFile(fileId);

    public static void ClearGameData(string fileId)
    {
        if (TryHoldBack(new Records { [fileId] = new ClearedFile() }) || IsNothingSaved)
            return;
        if (QVSyncManager.IsEnabled)
            ClearInDatabase(fileId, _ => { });
        else
            localManager.DeleteBinaryFile(fileId);
    }

    private static void ClearInDatabase(string fileId, Action<bool> callback)
    {
        QVSyncManager.Instance?.ApplyActionToGameState(SyncType.Asynchronous, new SyncAction_ClearFile(fileId));
        QVSyncManager.Instance?.Flush(SyncType.Synchronous, callback);
    }

    /// <summary>Removes a level's save that can't be used, also the camp's. A copy of it is kept aside.</summary>
    public static void ForceDeleteCorruptedFile(string levelId)
    {
        if (!QVSyncManager.IsEnabled)
        {
            if (localManager.LoadBinaryData(levelId) is { } bytes)
                UnreadableSaves.Keep(levelId, bytes);
            ClearLevelData(levelId);
            return;
        }
        if (HasGameData(levelId))
            UnreadableSaves.Keep(levelId, QVSyncManager.Instance!.GetGameSyncFile(levelId).WriteToJson());
        QVSyncManager.EnableFileProtection = false;
        ClearInDatabase(levelId, _ => QVSyncManager.EnableFileProtection = true);
    }

    public static bool HasDbFile()
    {
        try
        {
            return File.Exists(SqliteUtilities.GetPathToDatabaseFile(QVSyncManagerSQLite.DB_NAME));
        }
        catch (Exception e)
        {
            Session.Log.Error(e.ToString());
            return false;
        }
    }

    /// <summary>The number of save files, -1 when they can't be counted.</summary>
    public static int GetBinaryFileCount()
    {
        try
        {
            return localManager.GetBinaryFileCount();
        }
        catch (Exception e)
        {
            Session.Log.Error(e.ToString());
            return -1;
        }
    }

    /// <summary>Deletes everything that was saved on this device.</summary>
    public static void DeleteAllSaves()
    {
        QVSyncManager.Instance?.ClearAllData();
        if (QVFileHandler.ExistsFolder(localManager.GetSavePath()))
            localManager.DeleteAllBinaryFiles();
    }

    private sealed class State
    {
        public SaveSteps Steps = new();
        public bool IsQuiet;
        public QVLocalSaveManager? LocalManager;
        public (string LevelId, int Count) Brought;
        public QVCloudSaveManager? CloudManager;
    }
}
