namespace Zuvivi.Events;

/// <summary>A row of the wheel's table: a slot, its row of the rewards table and its weight.</summary>
public sealed record EventCoinConfig(int phase, string rewardID, int chance);
