using Microsoft.Data.Sqlite;

namespace Zuvivi.Persistence;

/// <summary>Where databases lie, and how they are opened.</summary>
public static class SqliteUtilities
{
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

    /// <summary>Deletes a database with all that belongs to it.</summary>
    public static void DeleteDatabaseFile(string name)
    {
        foreach (string ending in (string[])["", "-wal", "-shm", "-journal"])
            File.Delete(GetPathToDatabaseFile(name) + ending);
    }

    public static string GetSqliteVersion()
    {
        using var connection = new SqliteConnection("Data Source=:memory:");
        connection.Open();
        return connection.ServerVersion;
    }
}
