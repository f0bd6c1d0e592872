namespace Zuvivi.Shop;

// The game itself doesn't call these.
public static partial class MarketUtils
{
    public static bool IsInMarketPriceLevel(float originalPrice) => GetMarketPricePackage_ByOriginalPrice(originalPrice) is not null;
}
