/*
 * Compares a field's name, then its type, with the table's primary key, and returns the first
 * mismatch as text or null; the field's value plays no part.
 */
namespace Zuvivi.Persistence;

// The game itself doesn't call these.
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
