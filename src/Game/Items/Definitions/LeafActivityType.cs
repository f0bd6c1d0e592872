namespace Zuvivi.Items;

/// <summary>Season of the maple-leaf activity that an item belongs to.</summary>
public enum LeafActivityType
{
    Undefine = -1,
    NONE = 0,
    Winter = 1,
    Summer = 2,
    Autumn = 3,
    Spring = 4,
    MaxActivityId = 88,
}
