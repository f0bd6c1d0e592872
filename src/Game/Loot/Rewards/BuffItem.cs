namespace Zuvivi.Loot;

/// <summary>One buff and its strength, in the units of its table.</summary>
public sealed record BuffItem(BuffImproveID buffId, int buffValue, bool IsIncrease = true);
