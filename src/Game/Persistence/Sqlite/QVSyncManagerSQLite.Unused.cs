namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public sealed partial class QVSyncManagerSQLite
{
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

    public static void LoadNewUserGameState(Action<bool>? callback) => callback?.Invoke(true);
}
