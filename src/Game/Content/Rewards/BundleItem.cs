namespace Zuvivi.Content;

public enum BundleItemType
{
    IN_GAME_ITEM = 0,
    COIN = 1,
    STONE = 2,
    GEM = 3,
    MONSTER = 4,
    ENERGY = 5,
}

/// <summary>One thing in a pack.</summary>
public sealed class BundleItem
{
    /// <summary>An item's id, or a currency's word.</summary>
    [Names(ContentKind.Mixed)]
    public string? BundleItemID;

    public BundleItemType Type;
    public int Amount;
    public RewardTargetType RewardTarget;

    public BundleItem() { }

    public BundleItem(string id, BundleItemType type, int amount, RewardTargetType target = RewardTargetType.Garden) =>
        (BundleItemID, Type, Amount, RewardTarget) = (id, type, amount, target);

    /// <summary>Where the thing goes.</summary>
    public enum RewardTargetType
    {
        Garden = 0,
        Level = 1,
        Event = 2,
        GardenAndEvent = 3,
    }
}
