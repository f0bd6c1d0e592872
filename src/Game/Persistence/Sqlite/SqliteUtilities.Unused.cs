using Microsoft.Data.Sqlite;

namespace Zuvivi.Persistence;

// Members of the agreed interface that the game itself doesn't use.
public static partial class SqliteUtilities
{
    public static string GetSqliteVersion()
    {
        using var connection = new SqliteConnection("Data Source=:memory:");
        connection.Open();
        return connection.ServerVersion;
    }
}
