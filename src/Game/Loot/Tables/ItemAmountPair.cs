namespace Zuvivi.Loot;

/// <summary>An item and how many of it.</summary>
public readonly record struct ItemAmountPair(string ItemID, int Count);
