namespace Zuvivi.Publisher;

/// <summary>Which row of which table.</summary>
internal readonly record struct RowKey(StoreTable Table, string A, string B, string C = "");
