/*
 * Numbers the shop fields, with constants that give other meanings to the highest numbers.
 */
namespace Zuvivi.Player;

/// <summary>The keys of the shops.</summary>
public sealed class SyncData_Shop : QVSyncObject
{
    public enum Keys
    {
        UnlocksActivatedByPlayer,
        HardCoinIDsPurchased,
        DailyPass,
        DidPurchasePremiumLand,
        DidPurchaseStarterPack,
        EventTimedOffersPurchased,
        PurchasedTimedBundleChests,
        PurchasedProgressionDupes,
        SmartTimedShopEntries,
        DidPurchasePremiumLand2,
        DidPurchasePremiumLand3,
        ShopLimitedItems,
        lastBuyDataTimeDict,
        DidPurchasePremiumLand4,
        DidPurchasePremiumLand5,
        PremiumLand4StartTime,
    }

    // What really stands under the last keys.
    public const Keys AllKindSaveData = (Keys)13;
    /// <summary>
    /// Equals DidPurchasePremiumLand5, which is also 14, just as 13 and 15 are shared with
    /// DidPurchasePremiumLand4 and PremiumLand4StartTime. Only 16 has no member in the enum, so a
    /// name looked up from 13 to 15 is the enum's.
    /// </summary>
    public const Keys LastTimeShopRefreshTime = (Keys)14;
    public const Keys ShopTimeCountdownItems = (Keys)15;
    public const Keys LastChestShopRefreshTime = (Keys)16;

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
