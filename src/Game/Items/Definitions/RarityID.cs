namespace Zuvivi.Items;

/// <summary>How rare an item is.</summary>
public enum RarityID
{
    NONE = 0,
    Common = 1,
    Uncommon = 2,
    Rare = 3,
    Epic = 4,
    Legendary = 5,
    Mythical = 6,
    Premium = 7,
    Event = 8,
}
