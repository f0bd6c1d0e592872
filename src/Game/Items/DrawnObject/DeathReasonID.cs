/*
 * Numbers are written out, so lines can change order without changing values; None is what an
 * unset field holds.
 */
namespace Zuvivi.Items;

/// <summary>Why an item is destroyed.</summary>
public enum DeathReasonID
{
    None = 0,
    LifeTimedOut = 1,
    HarvestedAway = 2,
    MasterMatched = 3,
    SlaveMatched = 4,
    ReachedTarget = 5,
    Tapped = 6,
    Replaced = 7,
    SoldOrTrashed = 8,
    PurposeFulfilled = 9,
    UnSummoned = 10,
    CheatUsed = 11,
    Sold = 12,
    NoHPLeft = 13,
    LootOrbExchange = 14,
    Error = 15,
}
