namespace Zuvivi.Shop;

// Members of the agreed interface that the game itself doesn't use.
public static partial class MarketUtils
{
    public static bool IsInMarketPriceLevel(float originalPrice) => GetMarketPricePackage_ByOriginalPrice(originalPrice) is not null;
}
