namespace Zuvivi.Persistence;

// From save files into the database.
public static partial class QVSaveLoad
{
    private const string ObsoleteFile = Level.LevelHomeID + "_homeStats";

    /// <summary>The database holds records already.</summary>
    public static bool IsMigrated() => QVSyncManager.Instance is QVSyncManagerSQLite manager && !manager.IsEmpty();

    /// <summary>Moves all save files into the database. Without any, a new player begins.</summary>
    public static void MigrateAllSaveFilesToSyncManager(Action<bool> callback)
    {
        var files = QVFileHandler.ExistsFolder(localManager.GetSavePath()) ? localManager.LoadAllBinaryData() : null;
        if (files is not { Count: > 0 })
        {
            callback(true);
            return;
        }
        MigrateSaveDataToSyncManager(files, success =>
        {
            if (success)
            {
                // Moved aside instead of deleted: a later version may be able to read what this one can't.
                localManager.MoveAllBinaryFilesAside();
            }
            else
            {
                QVSaveLoad.Steps.Report("delete_db");
                MyDebug.LogErrorSp(
                    "[MIGRATE] Failed to migrate save files! Local binary files will be preserved for now. Error="
                        + QVSyncManager.Instance?.ErrorCode
                );
                (QVSyncManager.Instance as IDisposable)?.Dispose();
                SqliteUtilities.DeleteDatabaseFile(QVSyncManagerSQLite.DB_NAME);
            }
            callback(success);
        });
    }

    public static void MigrateSaveDataToSyncManager(IReadOnlyDictionary<string, byte[]?> files, Action<bool> callback)
    {
        var records = DeserializeSaveDataIntoSyncObjects(files);
        if (records.Count > 0)
        {
            SaveAllSyncObjects(records, callback);
            return;
        }
        QVSaveLoad.Steps.Report("syncdata_fail");
        MyDebug.LogErrorSp(
            "[MIGRATE] We found binary save files but they all failed to deserialize. That's probably bad. Treat this as a new user."
        );
        localManager.MoveAllBinaryFilesAside();
        callback(true);
    }

    public static OrderedDictionary<string, QVSyncObject> DeserializeSaveDataIntoSyncObjects(IReadOnlyDictionary<string, byte[]?> files)
    {
        var records = new OrderedDictionary<string, QVSyncObject>(files.Count);
        foreach (var (fileId, bytes) in files)
        {
            if (fileId == ObsoleteFile)
                continue;
            if (bytes is not null && Deserialize(bytes, fileId) is ISyncObject record)
                records.Add(fileId, record.Export());
            else
                UnreadableSaves.Add(fileId, bytes);
        }
        return records;
    }

    /// <summary>Reads a record of the kind that a file id holds; null when the bytes aren't one.</summary>
    public static IBinarySerialization? Deserialize(byte[] bytes, string fileId)
    {
        var record = NewRecord(fileId);
        return TryRead(record, bytes, e => MyDebug.LogErrorSp(e, "[MIGRATE] Failed to deserialize: " + record.GetType().Name))
            ? record
            : null;
    }
}
