namespace Zuvivi.Shop;

/// <summary>A pack that is bought for real money.</summary>
[Pending]
public partial class PremiumCurrencyPackDefinition
{
    /// <summary>Its number at the store, as text.</summary>
    public string BillingID = "";

    /// <summary>The price as the store writes it.</summary>
    public string LocalizedCost = "";

    public float Cost;
    public string SaveID = "";
    public string DebugAnalyticsStoreItemName = "";
    public int NumberOfGems;
    public List<BundleItem> BundleItems = [];

    /// <summary>The first one names the kind of pack.</summary>
    public List<string> Tags = [];

    public static string ChangeTakeOffPriceBillingID(PremiumCurrencyPackDefinition pack, float takeOff) => pack.BillingID;

    public static float GetUSDPriceByBillingId(string billingId) => 0;

    public static PremiumCurrencyPackDefinition? GetStarterPackDefinition() => null;

    public static string GetPriceByBillingId(string billingId) => "";

    public static string GetLocalPriceByBillingId(string billingId) => "";
}
