using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Zuvivi.Persistence;

/// <summary>Where databases lie, and how they are opened.</summary>
public static class SqliteUtilities
{
    private static readonly string[] endings = ["", "-wal", "-shm", "-journal"];

    // For so long another program may hold the database, a virus scanner say.
    private const int LongestWaitSeconds = 2;

    public static string GetPathToDatabaseFile(string name) => Path.Combine(DataFolder.Path, name + ".db");

    // Without pooling, a closed database is closed: some systems can't delete a file that is still open.
    public static string GetConnectionString(string name) => new SqliteConnectionStringBuilder
    {
        DataSource = GetPathToDatabaseFile(name),
        Pooling = false,
        DefaultTimeout = LongestWaitSeconds,
    }.ToString();

    /// <summary>A database's file is damaged, or is none.</summary>
    public static bool IsDamage(Exception? e) => e is SqliteException { SqliteErrorCode: SQLITE_CORRUPT or SQLITE_NOTADB };

    /// <summary>Deletes a database with all that belongs to it.</summary>
    public static void DeleteDatabaseFile(string name)
    {
        foreach (string file in FilesOf(name))
            File.Delete(file);
    }

    /// <summary>Makes room for a new database where a damaged one lies. False when that couldn't be copied before.</summary>
    public static bool TryPutAside(string name)
    {
        try
        {
            if (!FilesOf(name).Where(File.Exists).All(static file => UnreadableSaves.Keep(Path.GetFileName(file), File.ReadAllBytes(file))))
                return false;
            DeleteDatabaseFile(name);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            MyDebug.LogErrorSp(e, "A damaged database couldn't be put aside.");
            return false;
        }
    }

    private static IEnumerable<string> FilesOf(string name) => endings.Select(ending => GetPathToDatabaseFile(name) + ending);

    public static string GetSqliteVersion()
    {
        using var connection = new SqliteConnection("Data Source=:memory:");
        connection.Open();
        return connection.ServerVersion;
    }
}
