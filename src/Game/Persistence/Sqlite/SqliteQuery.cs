using System.Globalization;

namespace Zuvivi.Persistence;

/// <summary>A selection of rows. Its names and its condition are constants of the program, never outside input.</summary>
public readonly record struct SqliteQuery(string tableName)
{
    public string orderByFieldName { get; init; } = "";

    public SqliteOrderType orderType { get; init; }

    /// <summary>The most rows; 0 for all.</summary>
    public int limit { get; init; }

    public string? condition { get; init; }

    public string sqliteOrderType =>
        orderType switch
        {
            SqliteOrderType.Ascending => "ASC",
            SqliteOrderType.Descending => "DESC",
            _ => "UNDEFINED",
        };

    public string GetCommandText() =>
        "SELECT * FROM "
        + tableName
        + (string.IsNullOrEmpty(condition) ? "" : " WHERE " + condition)
        + (string.IsNullOrEmpty(orderByFieldName) ? "" : $" ORDER BY {orderByFieldName} {sqliteOrderType}")
        + (limit > 0 ? " LIMIT " + limit.ToString(CultureInfo.InvariantCulture) : "")
        + ";";
}
