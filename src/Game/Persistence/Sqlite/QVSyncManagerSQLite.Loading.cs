namespace Zuvivi.Persistence;

// From the database into memory.
public sealed partial class QVSyncManagerSQLite
{
    public override void LoadGameState(Action<bool>? callback)
    {
        var rows = Database?.QueryTable(new SqliteQuery(DB_TABLE_NAME))?.rows;
        if (rows is not { Count: > 0 })
        {
            callback?.Invoke(true);
            return;
        }
        var files = new OrderedDictionary<string, QVSyncObject>(rows.Count);
        var damaged = new List<(string Name, string Stored)>();
        foreach (var row in rows)
        {
            string name = row.GetText(DB_PRIMARY_KEY);
            string stored = row.GetText(DB_DATA_FIELD);
            if (name.Length == 0 || stored.Length == 0)
                continue;
            if (TryRead(name, stored, out var content))
                files[name] = content;
            // An empty record that is damaged has cost nothing.
            else if (stored.Length != SaveRow.EmptyLength)
                damaged.Add((name, stored));
        }
        bool hasChanged = damaged.Count > 0 || _isOlder;
        // A row whose name is damaged would leave the player without this record, and it without a reader.
        var missing = QVSaveLoad
            .coreFiles.Append(Level.LevelHomeID)
            .Where(file => !files.ContainsKey(file) && !damaged.Exists(row => row.Name == file))
            .ToHashSet();
        foreach (
            string misnamed in files
                .Keys.Where(static name => !QVSaveLoad.IsKnownFileId(name) || name.Length == Level.LevelHomeID.Length)
                .ToArray()
        )
        {
            if (SaveRow.NamesBeside(misnamed).FirstOrDefault(missing.Contains) is not { } trueName)
                continue;
            files[trueName] = files[misnamed];
            hasChanged |= files.Remove(misnamed);
        }
        foreach (var (name, stored) in damaged)
        {
            var content = new QVSyncObject();
            if (
                SaveRow
                    .NamesBeside(name)
                    .FirstOrDefault(other => !files.ContainsKey(other) && TryRead(other, stored, out content, mends: false)) is
                { } trueName
            )
                files[trueName] = content;
            else
                UnreadableSaves.Add(name, stored);
        }
        var batch = new QVSyncAction(SyncType.Offline);
        foreach (var (name, content) in files)
            batch.Add(SyncAction_ReplaceFile.Loaded(name, content));
        // Rows that can't be read are set aside one by one; the others load. Without any other, the player starts anew only
        // after having been asked.
        if (batch.Payload.Count == 0)
        {
            callback?.Invoke(true);
            return;
        }
        if (!ApplyActionToGameState(batch))
        {
            callback?.Invoke(false);
            return;
        }
        foreach (string fileId in ProtectedFiles)
        {
            if (!GameStateHasData(fileId) && !IsYetToBeFilled(fileId))
                Session.Log.Warning("Protected file is empty after loading the game state: " + fileId);
        }
        UnreadableSaves.CheckComplete([.. files.Keys]);
        // What can't be read lies in a folder of its own now. Here it would be reported at each start. The rows of an older game get
        // their checksums, since some of them are never written again.
        if (hasChanged && !UnreadableSaves.HoldSaving)
            Database!.TryReplaceTable(DB_TABLE_NAME, [.. files.Select(static file => NewRow(file.Key, file.Value.WriteToJson()))]);
        Flush(SyncType.Synchronous, callback);
    }

    /// <summary>A player who left before the first hatching has saved no elf, and perhaps no camp. Nothing was lost then.</summary>
    private bool IsYetToBeFilled(string fileId) =>
        fileId == QVSaveLoad.MONSTERS
            ? !_gameState.GetFile(fileId).IsEmpty() || !GameStateHasData(Level.LevelHomeID)
            : _gameState.GetFile(fileId).IsEmpty() && !GameStateHasData(QVSaveLoad.MONSTERS);

    private static bool TryRead(string name, string stored, out QVSyncObject content, bool mends = true)
    {
        try
        {
            return QVSyncObject.TryRead(
                stored.StartsWith('{') || stored.EndsWith('}') ? stored : SaveRow.Read(name, stored, mends),
                out content
            );
        }
        catch (FormatException)
        {
            content = new QVSyncObject();
            return false;
        }
    }

    public override void QueryAllData()
    {
        foreach (var row in Database?.QueryTable(new SqliteQuery(DB_TABLE_NAME))?.rows ?? [])
            DEBUG_PrintRow(row);
    }

    public static void DEBUG_PrintRow(SqliteQueryResultRow row)
    {
        string fileId = row.GetText(DB_PRIMARY_KEY);
        string stored = row.GetText(DB_DATA_FIELD);
        if (fileId.Length == 0 || stored.Length == 0)
            Session.Log.Error("Found empty data in database??");
        else
            Session.Log.Warning($"   [{fileId}] {stored}");
    }
}
