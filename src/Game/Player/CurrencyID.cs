namespace Zuvivi.Player;

/// <summary>What the player can own a number of.</summary>
[Pending]
public enum CurrencyID
{
    NONE = 0,
    Emblems = 1,
    Stone = 2,
    Premium = 3,
    Energy = 4,
    Life = 5,
    Booster_Shovel = 6,
    Booster_Bomb = 7,
    Booster_Swapper = 8,
}
