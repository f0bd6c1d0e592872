namespace Zuvivi.Publisher;

/// <summary>Identifies a row by its table and key.</summary>
internal readonly record struct RowKey(StoreTable Table, string A, string B, string C = "");
