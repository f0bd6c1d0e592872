namespace Zuvivi.Persistence;

/// <summary>The order of a query's rows.</summary>
public enum SqliteOrderType
{
    Ascending,
    Descending,
}
