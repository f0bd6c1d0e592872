namespace Zuvivi.Shop;

/// <summary>The market where items have a price in money.</summary>
[Pending]
public static partial class MarketUtils
{
    public static void AddMarket(MatchObjectDefinition definition)
    {
    }
}
