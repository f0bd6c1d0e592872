namespace Zuvivi.Shop;

// The game itself doesn't call these.
public static partial class ShopSaveManager
{
    public static void Debug_ResetOneTimePurchases() => HardCoinIDsPurchased.Clear();

    public static void Debug_ResetShopUnlocks() => PlayerActivatedUnlocks.Clear();

    public static void Debug_ResetTimedShopEntries() => SmartTimedShopEntries.Clear();

    /// <summary>Shop items whose stars the player has redeemed, by save ids.</summary>
    public static List<string> PlayerActivatedUnlocks => My.Unlocks;

    public static void EventTimedOfferPurchased(string id) => My.EventOffers.Add(id);

    public static bool DidPurchaseEventTimedOffer(string id) => My.EventOffers.Contains(id);

    public static bool HardCoinEverPurchased(string saveID) => My.Packs.Contains(saveID);

    /// <summary>When a pack was bought last, in ticks; 0 for never.</summary>
    public static long GetBuyTime(string saveID) => My.BuyTimes.GetValueOrDefault(saveID)?.lastBuyTime.Ticks ?? 0;
}
