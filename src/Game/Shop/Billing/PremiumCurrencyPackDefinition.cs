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

    /// <summary>The first one names the kind of pack.</summary>
    public List<string> Tags = [];

    public static string ChangeTakeOffPriceBillingID(PremiumCurrencyPackDefinition pack, float takeOff) => pack.BillingID;

    public static string GetPriceByBillingId(string billingId) => "";

    public static string GetLocalPriceByBillingId(string billingId) => "";
}
