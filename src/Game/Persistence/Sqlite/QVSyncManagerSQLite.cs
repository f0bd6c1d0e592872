using System.Collections;

namespace Zuvivi.Persistence;

/// <summary>Keeps every saved file as one enciphered row of a local database.</summary>
public sealed partial class QVSyncManagerSQLite : QVSyncManager, IDisposable
{
    public const string DB_NAME = "tq_db";
    public const string DB_TABLE_NAME = "storage";
    public const string DB_PRIMARY_KEY = "file";
    public const string DB_DATA_FIELD = "data";

    private const float LongestClose = 10;

    // A later version that stores data which this one would lose raises the database's version.
    // 1  the rows' checksums cover their names, and one wrong bit can be mended
    internal const int NewestVersion = 1;

    private readonly SqliteSchema _schema = NewSchema();
    private SqliteDatabase? _database;
    private bool _isOlder;

    private readonly WriterThread _writer = new();

    // What goes on beside the frames. Nobody else uses the database meanwhile.
    private Task databaseWork = Task.CompletedTask;

    /// <summary>Called after each write that is on the disk, to look at what a kill at that moment would leave.</summary>
    internal Action? Written { get; set; }

    /// <summary>Called on the thread that writes, before each write: the slow disk of a benchmark.</summary>
    internal Action? Writing { get; set; }

    /// <summary>Why the last write failed; null when it didn't.</summary>
    public Exception? LastError => Database?.LastError;

    private SqliteDatabase? Database
    {
        get
        {
            databaseWork.Wait();
            return _database;
        }
    }

    private static SqliteSchema NewSchema()
    {
        var table = new SqliteTable(DB_TABLE_NAME, DB_PRIMARY_KEY, SqliteFieldType.String);
        table.AddField(DB_DATA_FIELD, SqliteFieldType.String);
        return new SqliteSchema(DB_NAME, table);
    }

    protected override void DoStart()
    {
        SaveLock.Take();
        SqliteUtilities.CheckBeforeOpening(DB_NAME);
        _database = new SqliteDatabase(_schema);
        if (_database.Version > NewestVersion)
        {
            _database.CloseConnectionImmediately();
            throw new NewerSavesException();
        }
        _database.RepairIfDamaged();
        _isOlder = _database.Version < NewestVersion;
        if (_isOlder)
            _database.TryRaiseVersion(NewestVersion);
        if (_database.IsConnectionOpen())
            return;
        Session.Log.Error("Failed to open database!");
        ThrowInternalError("DB_OPEN_FAILED", "Failed to open the database");
    }

    protected override void DoReconnect() => Game.Instance?.StartRoutine(Reopen());

    private IEnumerator Reopen()
    {
        Session.Log.Warning("Closing database connection...");
        double start = Session.Clock.GameTime;
        while (Database is { } database && !database.TryCloseConnection())
        {
            if (Session.Clock.GameTime - start > LongestClose)
            {
                Session.Log.Error("Timed out while closing database connection!");
                database.CloseConnectionImmediately();
                break;
            }
            yield return Wait.Seconds(1);
        }
        Session.Log.Warning("Database connection closed. Reconnecting...");
        try
        {
            _database?.OpenConnection();
        }
        catch (Exception e)
        {
            Session.Log.Error(e.Message);
        }
        if (_database is not null && _database.IsConnectionOpen())
        {
            SetConnected();
            yield break;
        }
        Session.Log.Error("Failed to reconnect to database!");
        ThrowInternalError("DB_CNX_FAILED", "Failed to reconnect to database");
    }

    /// <summary>The database holds no file. Fails when it isn't open.</summary>
    public bool IsEmpty() => Open.QueryTable(new SqliteQuery(DB_TABLE_NAME) { limit = 1 })!.rows.Count == 0;

    private SqliteDatabase Open =>
        Database is { } database && database.IsConnectionOpen()
            ? database
            : throw new InvalidOperationException("The save database isn't open.");

    public override void ClearAllData()
    {
        DropPending();
        base.ClearAllData();
        Database?.CloseConnectionImmediately();
        SqliteUtilities.DeleteDatabaseFile(DB_NAME);
        DoStart();
    }

    /// <summary>Forgets all files and closes the database, so that it can be deleted.</summary>
    public void CloseForDeletion()
    {
        DropPending();
        base.ClearAllData();
        Database?.CloseConnectionImmediately();
    }

    /// <summary>Replaces all files by others, in the store and in memory: all of them or none.</summary>
    public bool TryReplaceAll(OrderedDictionary<string, QVSyncObject> files)
    {
        var rows = files.Select(file => NewRow(file.Key, file.Value.WriteToJson())).ToList();
        if (Database is not { } database || database.TryReplaceTable(DB_TABLE_NAME, rows) is not null)
            return false;
        SqliteUtilities.MarkUsed(DB_NAME, rows.Count > 0);
        DropPending();
        _gameState.Clear();
        var batch = new QVSyncAction(SyncType.Offline);
        foreach (var (fileId, content) in files)
            batch.Add(SyncAction_ReplaceFile.Loaded(fileId, content));
        return ApplyActionToGameState(batch);
    }

    /// <summary>Limits the database's size in pages, to simulate a full disk.</summary>
    internal void Limit(int pages) => Database!.Limit(pages);

    /// <summary>Ends the connection, as an I/O error does.</summary>
    internal void Disconnect() => Database!.CloseConnectionImmediately();

    protected override void TidyUp(bool isQuiet)
    {
        if (_database is { } database)
            databaseWork = _writer.Do(() =>
            {
                database.TidyUp(isQuiet);
                return true;
            });
    }

    public void Dispose()
    {
        Database?.Dispose();
        _writer.Dispose();
    }
}
