namespace Zuvivi.Content;

/// <summary>The currencies. The numbers are stored.</summary>
public enum CurrencyID
{
    NONE = 0,

    /// <summary>Coins.</summary>
    Emblems = 1,

    Stone = 2,

    /// <summary>Gems.</summary>
    Premium = 3,

    Energy = 4,
    Life = 5,
    Booster_Shovel = 6,
    Booster_Bomb = 7,
    Booster_Swapper = 8,

    /// <summary>Something given for a video; it has no amount.</summary>
    Rewarded = 9,
}
