using Microsoft.Data.Sqlite;

namespace Zuvivi.Tests;

/// <summary>Bad sectors where a database keeps its first index: its tables are still whole.</summary>
internal static class DamagedIndex
{
    public static void In(string path)
    {
        using var connection = new SqliteConnection($"Data Source={path};Pooling=False");
        connection.Open();
        long size = Ask("pragma page_size");
        long page = Ask("select min(rootpage) from sqlite_master where type = 'index'");
        connection.Close();
        using var file = File.OpenWrite(path);
        file.Position = (page - 1) * size;
        file.Write(new byte[size]);

        long Ask(string question)
        {
            using var command = connection.CreateCommand();
            command.CommandText = question;
            return (long)command.ExecuteScalar()!;
        }
    }
}
