namespace Zuvivi.Shop;

/// <summary>An item with its market price for one.</summary>
public sealed record MarketShowInfo(string name, float price);
