namespace Zuvivi.Persistence;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class SqliteTable
{
    public string? ValidatePrimaryKey(SqliteField key)
    {
        if (key.name != primaryKey.name)
            return $"[SQLITE] schema validation failed in table {name}: index {key.name} does not match primary key {primaryKey.name}";
        if (key.type != primaryKey.type)
            return $"[SQLITE] schema validation failed in table {name}: index type {key.type} does not match primary key type {primaryKey.type}";
        return null;
    }
}
