namespace Zuvivi.Shop;

/// <summary>What the player has bought and unlocked.</summary>
public static partial class ShopSaveManager
{
    [Pending] public static bool DidPurchaseStarterPack => false;
    [Pending] public static bool HasPurchasedTimedBundleChest(string id) => false;

    [Pending] public static bool HasPurchasedProgressionDupe(string id) => false;
}
