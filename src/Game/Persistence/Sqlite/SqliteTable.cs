/*
 * Describes a table, writes the command that creates it and checks rows against it. The
 * constructor puts the key into the field list as well, so GetField and ValidateSchema treat it
 * like other columns.
 */
namespace Zuvivi.Persistence;

/// <summary>A table's name and fields, the primary key first.</summary>
public sealed partial class SqliteTable
{
    private readonly List<SqliteField> _fields;

    public SqliteTable(string name, string primaryKeyName, SqliteFieldType primaryKeyType)
    {
        this.name = name;
        primaryKey = new SqliteField(primaryKeyName, primaryKeyType);
        _fields = [primaryKey];
    }

    /// <summary>
    /// The list is new, so each table can grow alone; the fields in it are shared.
    /// </summary>
    public SqliteTable(SqliteTable other) => (name, primaryKey, _fields) = (other.name, other.primaryKey, [.. other._fields]);

    public string name { get; }

    public SqliteField primaryKey { get; }

    public IReadOnlyList<SqliteField> fields => _fields;

    public void AddField(string name, SqliteFieldType type) => _fields.Add(new SqliteField(name, type));

    public SqliteField? GetField(string name) => _fields.Find(field => field.name == name);

    /// <summary>
    /// The key has its own clause and is left out of the rest by name. Table t with Int key id and
    /// String field n gives: CREATE TABLE IF NOT EXISTS 't' ('id' INTEGER PRIMARY KEY, 'n' TEXT NOT
    /// NULL);
    /// </summary>
    public string GetCreateCommand() =>
        $"CREATE TABLE IF NOT EXISTS '{name}' ('{primaryKey.name}' {primaryKey.sqliteNativeType} PRIMARY KEY"
        + string.Concat(
            _fields.Where(field => field.name != primaryKey.name).Select(field => $", '{field.name}' {field.sqliteNativeType} NOT NULL")
        )
        + ");";

    /// <summary>The first thing wrong with a row's fields, or null.</summary>
    public string? ValidateSchema(IEnumerable<SqliteField> row)
    {
        // Checks just the fields given: a column that the row leaves out isn't reported.
        foreach (var given in row)
        {
            if (GetField(given.name) is not { } field)
                return $"[SQLITE] schema validation failed in table {name}: field {given.name} not found";
            if (field.type != given.type)
                return $"[SQLITE] type {given.type} for field {given.name} in table {name} does not match expected type {field.type}";
        }
        return null;
    }
}
