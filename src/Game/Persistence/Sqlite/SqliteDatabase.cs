using System.Data;
using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;
using Zuvivi.Publisher;

namespace Zuvivi.Persistence;

/// <summary>
/// A database by its schema. What is written is on the disk when the call returns, and a crash at any moment leaves
/// either all of it or nothing.
/// </summary>
public sealed partial class SqliteDatabase : IDisposable
{
    private const long LongestLog = 1 << 20;

    private readonly string _connectionString;
    private readonly string _path;
    private readonly SqliteSchema _schema;
    private SqliteConnection? _connection;

    /// <summary>Opens the database, and creates what is missing. Failures reach the caller.</summary>
    public SqliteDatabase(SqliteSchema schema)
    {
        (_connectionString, _path) = (
            SqliteUtilities.GetConnectionString(schema.databaseName),
            SqliteUtilities.GetPathToDatabaseFile(schema.databaseName)
        );
        _schema = new SqliteSchema(schema);
        try
        {
            OpenConnection();
            CreateSchema(_schema);
        }
        catch
        {
            CloseConnectionImmediately();
            throw;
        }
    }

    /// <summary>Rows and keys are compared with the schema before they are used.</summary>
    public static bool EnableSchemaValidation
    {
        get => Session.Of<Options>().Validates;
        set => Session.Of<Options>().Validates = value;
    }

    public SqliteConnection? Connection => _connection;

    /// <summary>The database's user_version; 0 unless it was set.</summary>
    public long Version
    {
        get
        {
            using var command = NewCommand("PRAGMA user_version;");
            return (long)command.ExecuteScalar()!;
        }
    }

    /// <summary>Sets the user_version. On a full disk it stays as it is, and the next start tries again.</summary>
    public void TryRaiseVersion(long version)
    {
        try
        {
            Execute(string.Create(CultureInfo.InvariantCulture, $"PRAGMA user_version = {version};"));
        }
        catch (SqliteException e)
        {
            Session.Log.Warning("[SQLITE] The database's version can't be raised: " + e.Message);
        }
    }

    /// <summary>Why the last write failed; null when it didn't.</summary>
    public Exception? LastError { get; private set; }

    public void OpenConnection()
    {
        _connection = new SqliteConnection(_connectionString);
        _connection.Open();
        // The write-ahead log makes a save one append. The lock is exclusive: two games would overwrite each other's progress.
        Execute(
            "PRAGMA busy_timeout = 2000; PRAGMA page_size = 16384; PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA wal_autocheckpoint = 0;"
        );
    }

    /// <summary>
    /// Checkpoints the write-ahead log. No data depends on it: one that fails, for instance on a full disk, is tried again after the
    /// next save. But after a kill, damage in the log would cost all that it holds.
    /// </summary>
    /// <param name="isQuiet">False while saves follow each other: then only a long log is worth the time.</param>
    public void TidyUp(bool isQuiet)
    {
        var log = new FileInfo(_path + "-wal");
        if (!IsConnectionOpen() || !log.Exists || log.Length <= (isQuiet ? 0 : LongestLog))
            return;
        try
        {
            Execute("PRAGMA wal_checkpoint(TRUNCATE);");
        }
        catch (SqliteException) { }
    }

    public void CreateSchema(SqliteSchema schema)
    {
        foreach (string command in schema.GetCreateCommands())
            Execute(command);
    }

    /// <summary>Rebuilds a database that can be read but not written, since an index is damaged.</summary>
    public void RepairIfDamaged()
    {
        if (!DatabaseRepair.IsDamaged(_connection!))
            return;
        CloseConnectionImmediately();
        bool isRepaired = DatabaseRepair.TryRebuild(
            _path,
            string.Concat(_schema.GetCreateCommands()),
            _schema.tables.Select(static table => table.name)
        );
        Session.Log.Warning($"[SQLITE] The database is damaged, and {(isRepaired ? "was rebuilt" : "can't be rebuilt")}.");
        OpenConnection();
    }

    public ConnectionState GetConnectionState() => _connection?.State ?? ConnectionState.Closed;

    public bool IsConnectionOpen() => GetConnectionState() != ConnectionState.Closed;

    public bool TryCloseConnection()
    {
        if (!IsConnectionOpen())
            return false;
        _connection!.Close();
        return true;
    }

    public void CloseConnectionImmediately()
    {
        _connection?.Dispose();
        _connection = null;
    }

    public void Dispose() => CloseConnectionImmediately();

    /// <summary>The rows; null without an open connection. Failures reach the caller.</summary>
    public SqliteQueryResult? QueryTable(SqliteQuery query)
    {
        if (!IsConnectionOpen())
            return null;
        using var command = NewCommand(query.GetCommandText());
        using var reader = command.ExecuteReader();
        var rows = new List<SqliteQueryResultRow>();
        while (reader.Read())
        {
            var fields = new Dictionary<SqliteField, object?>();
            for (int i = 0; i < reader.FieldCount; i++)
                fields.Add(
                    new SqliteField(reader.GetName(i), reader.GetDataTypeName(i), null),
                    reader.IsDBNull(i) ? null : reader.GetValue(i)
                );
            rows.Add(new SqliteQueryResultRow(fields));
        }
        return new SqliteQueryResult(rows);
    }

    /// <summary>Inserts or replaces all rows or none, on whatever thread has the database to itself.</summary>
    /// <returns>Why it failed, or null.</returns>
    internal Exception? TryReplaceRows(string table, IReadOnlyList<IReadOnlyList<SqliteField>> rows) => TryChange(_ => Insert(table, rows));

    /// <summary>The same with all other rows deleted.</summary>
    internal Exception? TryReplaceTable(string table, IReadOnlyList<IReadOnlyList<SqliteField>> rows) =>
        TryChange(transaction =>
        {
            Execute($"DELETE FROM {table};", transaction);
            Insert(table, rows);
        });

    /// <summary>Deletes the rows of all keys or none. Those without a row count as deleted.</summary>
    internal Exception? TryDeleteRows(string table, IEnumerable<SqliteField> keys) =>
        TryChange(transaction =>
        {
            foreach (var key in keys)
                Delete(table, key, transaction);
        });

    // After an I/O error a connection calls the database damaged, also when the drive is back: so only what a new connection says counts.
    private Exception? TryChange(Action<SqliteTransaction> change)
    {
        bool isOpen = IsConnectionOpen();
        LastError = isOpen ? Write(change) : null;
        if (isOpen && LastError is null or SqliteException { SqliteErrorCode: raw.SQLITE_FULL or raw.SQLITE_BUSY or raw.SQLITE_LOCKED })
            return LastError;
        try
        {
            CloseConnectionImmediately();
            // A stick that was pulled out may have left an empty folder, or an empty file that would open as a new database.
            if (new FileInfo(_path) is not { Exists: true, Length: > 0 })
                throw new SqliteException("The database is away.", raw.SQLITE_CANTOPEN);
            OpenConnection();
            LastError = Write(change);
        }
        catch (Exception e)
        {
            CloseConnectionImmediately();
            LastError = e;
        }
        return LastError;
    }

    /// <summary>Inserts or replaces a row: 1, or -1 when it fails.</summary>
    public int ReplaceRowInTable(string table, IReadOnlyList<SqliteField>? row) => ReplaceRowsInTable(table, row is null ? [] : [row]);

    private void Insert(string table, IReadOnlyList<IReadOnlyList<SqliteField>> rows)
    {
        foreach (var row in rows)
            Insert(
                $"INSERT OR REPLACE INTO {table} ({string.Join(", ", row.Select(static field => field.name))}) VALUES ({string.Join(", ", row.Select(static field => "@" + field.name))});",
                row
            );
    }

    // The library's own commands would make three copies of a camp's text.
    private void Insert(string text, IReadOnlyList<SqliteField> row)
    {
        var database = _connection!.Handle!;
        SqliteException.ThrowExceptionForRC(raw.sqlite3_prepare_v2(database, text, out var statement), database);
        using (statement)
        {
            for (int i = 0; i < row.Count; i++)
                SqliteException.ThrowExceptionForRC(Bind(statement, i + 1, row[i].value), database);
            int result = raw.sqlite3_step(statement);
            if (result != raw.SQLITE_DONE)
                SqliteException.ThrowExceptionForRC(result, database);
        }
    }

    private static int Bind(sqlite3_stmt statement, int index, object? value) =>
        value switch
        {
            null => raw.sqlite3_bind_null(statement, index),
            ReadOnlyMemory<byte> utf8 => raw.sqlite3_bind_text(statement, index, utf8.Span),
            string text => raw.sqlite3_bind_text(statement, index, text),
            float or double => raw.sqlite3_bind_double(statement, index, Convert.ToDouble(value, CultureInfo.InvariantCulture)),
            _ => raw.sqlite3_bind_int64(statement, index, Convert.ToInt64(value, CultureInfo.InvariantCulture)),
        };

    /// <summary>Inserts or replaces all rows or none: their number, or -1 when it fails.</summary>
    public int ReplaceRowsInTable(string table, IReadOnlyList<IReadOnlyList<SqliteField>> rows)
    {
        LastError = null;
        if (!IsConnectionOpen())
            return Refuse($"[SQLITE] tried to replace rows in table {table} but database connection is closed");
        if (rows.Count == 0 || rows.Any(static row => row.Count == 0))
            return Refuse($"[SQLITE] tried to replace rows in table {table} but no data was provided");
        if (EnableSchemaValidation && rows.Any(row => ValidateSchemaTable(table, row) is not null))
            return -1;
        return Write(_ => Insert(table, rows)) is { } error ? Fail(error) : rows.Count;
    }

    // A transaction that isn't committed is rolled back when it is disposed.
    private Exception? Write(Action<SqliteTransaction> change)
    {
        Exception? error = null;
        try
        {
            using var transaction = _connection!.BeginTransaction();
            try
            {
                change(transaction);
                transaction.Commit();
            }
            catch (Exception e)
            {
                error = e;
            }
        }
        catch (Exception e)
        {
            error ??= e;
        }
        return error;
    }

    private int Delete(string table, SqliteField key, SqliteTransaction? transaction = null)
    {
        using var command = NewCommand(Deletion(table, key));
        command.Transaction = transaction;
        command.Parameters.AddWithValue("@" + key.name, key.value);
        return command.ExecuteNonQuery();
    }

    private static string Deletion(string table, SqliteField key) => $"DELETE FROM {table} WHERE {key.name} = @{key.name};";

    internal void Limit(int pages) => Execute(string.Create(CultureInfo.InvariantCulture, $"PRAGMA max_page_count = {pages};"));

    public string? ValidateSchemaTable(string table, IEnumerable<SqliteField> fields) =>
        _schema.GetTable(table) is { } found ? found.ValidateSchema(fields) : NoSuchTable(table);

    private string NoSuchTable(string table) =>
        $"[SQLITE] schema validation failed: table {table} not found in database {_schema.databaseName}";

    private void Execute(string text, SqliteTransaction? transaction = null)
    {
        using var command = NewCommand(text);
        command.Transaction = transaction;
        command.ExecuteNonQuery();
    }

    private SqliteCommand NewCommand(string text)
    {
        var command = _connection!.CreateCommand();
        command.CommandText = text;
        return command;
    }

    private static int Refuse(string message)
    {
        Session.Log.Error(message);
        return -1;
    }

    private int Fail(Exception e)
    {
        LastError = e;
        return Refuse("[SQLITE] " + e.Message);
    }

    private sealed class Options
    {
        public bool Validates;
    }
}
