/*
 * Asks a database in memory for the SQLite library's version, so no file is needed.
 */
using Microsoft.Data.Sqlite;

namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public static partial class SqliteUtilities
{
    public static string GetSqliteVersion()
    {
        using var connection = new SqliteConnection("Data Source=:memory:");
        connection.Open();
        return connection.ServerVersion;
    }
}
