namespace Zuvivi.Loot;

/// <summary>What a slot for victory chests holds.</summary>
public enum VictoryChestState
{
    Empty = 0,
    Locked = 1,
    Unlocking = 2,
    Ready = 3,
}
