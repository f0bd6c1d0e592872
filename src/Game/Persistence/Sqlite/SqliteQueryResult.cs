namespace Zuvivi.Persistence;

/// <summary>The rows that a query found.</summary>
public sealed record SqliteQueryResult(List<SqliteQueryResultRow> rows);

/// <summary>One found row: each column with its value.</summary>
public sealed record SqliteQueryResultRow(Dictionary<SqliteField, object?> fields)
{
    /// <summary>The text in a column; empty when there is none.</summary>
    public string GetText(string column) => fields.FirstOrDefault(field => field.Key.name == column).Value as string ?? "";
}
