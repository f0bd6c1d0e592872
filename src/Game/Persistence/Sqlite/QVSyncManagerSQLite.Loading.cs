namespace Zuvivi.Persistence;

// From the database into memory.
public sealed partial class QVSyncManagerSQLite
{
    public override void LoadGameState(Action<bool>? callback)
    {
        var rows = _database?.QueryTable(new SqliteQuery(DB_TABLE_NAME))?.rows;
        if (rows is not { Count: > 0 })
        {
            callback?.Invoke(true);
            return;
        }
        UnreadableSaves.CheckComplete(rows.Select(static row => row.GetText(DB_PRIMARY_KEY)));
        var batch = new QVSyncAction(SyncType.Offline);
        foreach (var row in rows)
        {
            string fileId = row.GetText(DB_PRIMARY_KEY), stored = row.GetText(DB_DATA_FIELD);
            if (fileId.Length == 0 || stored.Length == 0)
                continue;
            if (TryRead(stored, out var content))
                batch.Add(SyncAction_ReplaceFile.Loaded(fileId, content));
            else
                UnreadableSaves.Add(fileId, stored);
        }
        // Rows that can't be read are set aside one by one; the others load. Without any other, the player starts anew only
        // after having been asked.
        if (batch.Payload.Count == 0 && UnreadableSaves.Any)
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
        Flush(SyncType.Synchronous, callback);
    }

    /// <summary>A player who left before the first hatching has saved no elf, and perhaps no camp. Nothing was lost then.</summary>
    private bool IsYetToBeFilled(string fileId) => fileId == QVSaveLoad.MONSTERS
        ? !_gameState.GetFile(fileId).IsEmpty() || !GameStateHasData(Level.LevelHomeID)
        : _gameState.GetFile(fileId).IsEmpty() && !GameStateHasData(QVSaveLoad.MONSTERS);

    private static bool TryRead(string stored, out QVSyncObject content)
    {
        try
        {
            return QVSyncObject.TryRead(stored.StartsWith('{') || stored.EndsWith('}') ? stored : SaveRow.Read(stored), out content);
        }
        catch (FormatException)
        {
            content = new QVSyncObject();
            return false;
        }
    }

    public override void QueryAllData()
    {
        foreach (var row in _database?.QueryTable(new SqliteQuery(DB_TABLE_NAME))?.rows ?? [])
            DEBUG_PrintRow(row);
    }

    /// <summary>Writes all rows to the log, also when no game runs.</summary>
    public static void DEBUG_QueryPlayerDatabase()
    {
        Session.Log.Warning(" ====================== QUERY PLAYER DB:");
        if (Instance is { } manager)
        {
            manager.QueryAllData();
            return;
        }
        using var database = new SqliteDatabase(NewSchema());
        if (!database.IsConnectionOpen())
        {
            Session.Log.Error("Failed to open database!");
            return;
        }
        if (database.QueryTable(new SqliteQuery(DB_TABLE_NAME)) is not { } result)
        {
            Session.Log.Error("Player database is empty!");
            return;
        }
        Session.Log.Info($"Query result: found {result.rows.Count} files in database");
        result.rows.ForEach(DEBUG_PrintRow);
    }

    public static void DEBUG_PrintRow(SqliteQueryResultRow row)
    {
        string fileId = row.GetText(DB_PRIMARY_KEY), stored = row.GetText(DB_DATA_FIELD);
        if (fileId.Length == 0 || stored.Length == 0)
            Session.Log.Error("Found empty data in database??");
        else
            Session.Log.Warning($"   [{fileId}] {stored}");
    }
}
