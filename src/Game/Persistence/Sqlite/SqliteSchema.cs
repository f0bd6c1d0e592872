/*
 * Keeps tables in the order they were added, and that is also the order of the CREATE commands.
 */
namespace Zuvivi.Persistence;

/// <summary>A database's name and tables.</summary>
public sealed class SqliteSchema(string databaseName = "")
{
    private readonly List<SqliteTable> _tables = [];

    public SqliteSchema(string databaseName, SqliteTable table)
        : this(databaseName) => AddTable(table);

    /// <summary>
    /// Copies each table, so a field added to a table here doesn't show up in the other schema;
    /// AddTable keeps the caller's own object.
    /// </summary>
    public SqliteSchema(SqliteSchema other)
        : this(other.databaseName) => _tables.AddRange(other._tables.Select(table => new SqliteTable(table)));

    public string databaseName { get; } = databaseName;

    public IReadOnlyList<SqliteTable> tables => _tables;

    public void AddTable(SqliteTable table) => _tables.Add(table);

    public SqliteTable? GetTable(string name) => _tables.Find(table => table.name == name);

    public IEnumerable<string> GetCreateCommands() => _tables.Select(table => table.GetCreateCommand());
}
