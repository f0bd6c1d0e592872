namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public sealed partial class SqliteDatabase
{
    /// <summary>Deletes the row of a key: how many there were, or -1 when it fails.</summary>
    public int DeleteRowInTable(string table, SqliteField key)
    {
        LastError = null;
        if (!IsConnectionOpen() || key.value is null || (EnableSchemaValidation && ValidateSchemaPrimaryKey(table, key) is not null))
            return -1;
        try
        {
            int result = Delete(table, key);
            return result is 0 or 1
                ? result
                : Refuse($"[SQLITE] Tried to DELETE a row in table {table} but got unexpected result={result}");
        }
        catch (Exception e)
        {
            Session.Log.Error($"[SQLITE] DELETE command failed, reason='{e.Message}', command={Deletion(table, key)}");
            return Fail(e);
        }
    }

    public string? ValidateSchemaPrimaryKey(string table, SqliteField key) =>
        _schema.GetTable(table) is { } found ? found.ValidatePrimaryKey(key) : NoSuchTable(table);
}
