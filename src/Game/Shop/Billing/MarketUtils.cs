/*
 * Keeps a table of item prices and turns a price into the pack that sells at that level. The
 * AddMarket overloads fill the table and, for nests, a second list; ShowList and GetShowInfo find
 * only what was added before. GetMarketPricePackage_ByOriginalPrice works from the price alone and
 * doesn't use the table. Both collections are kept in the session's State.
 */
namespace Zuvivi.Shop;

/// <summary>The market prices of items, and the packs of the price levels that they are sold at.</summary>
public static partial class MarketUtils
{
    public const int MaxPrice = 100;
    private const float TooDear = 99.99f;
    private const int GemStep = 10;

    private static State My => Session.Of<State>();

    public static MarketShowInfo? AddMarket(string name, float unitPrice)
    {
        // Both bounds are exclusive: 0 and 99.99 are refused, and so is NaN.
        if (unitPrice is not (> 0 and < TooDear))
            return null;
        var info = new MarketShowInfo(name, unitPrice);
        // The first price for a name stays. A repeat is logged and returns null, which also keeps
        // the overload below from listing a nest twice.
        if (My.MarketDefinitions.TryAdd(name, info))
            return info;
        Session.Log.Error("[MarketDefinitions] repeat name:" + name);
        return null;
    }

    public static void AddMarket(MatchObjectDefinition? definition)
    {
        if (definition is not null)
            AddMarket(definition, definition.MarketPrice);
    }

    public static void AddMarket(MatchObjectDefinition definition, float unitPrice)
    {
        if (AddMarket(definition.TemplateName, unitPrice) is { } info && definition.HasCategory(CategoryID.Nests))
            My.ShowMarketItemList.Add(info);
    }

    /// <summary>
    /// Configured elements come first, in their configured order and without names that have no
    /// price; the nests follow in sort order.
    /// </summary>
    public static List<MarketShowInfo> ShowList() =>
        [
            .. RemoteConfig.Instance.MarketShowElements.Select(GetShowInfo).OfType<MarketShowInfo>(),
            .. My.ShowMarketItemList.OrderBy(GetNestBreedsSortOrder),
        ];

    public static MarketShowInfo? GetShowInfo(string name) => My.MarketDefinitions.GetValueOrDefault(name);

    /// <summary>The sort order of the breed whose eggs a nest gives, or else its price.</summary>
    public static float GetNestBreedsSortOrder(MarketShowInfo info) =>
        MatchObjectDefinition.GetDefinition(info.name) is { } nest && ElvesBreedLoader.GetSortOrderOfNest(nest) is { } order
            ? order
            : info.price;

    public static PremiumCurrencyPackDefinition? GetMarketPricePackage_ByOriginalPrice(float originalPrice)
    {
        float price = originalPrice * RemoteConfig.Instance.MarketDiscount;
        if (price > MaxPrice)
            return null;
        // The discounted price is rounded up to a whole level: 10.4 at a discount factor of 0.5
        // gives 5.2 and so "market_6". A price above MaxPrice has already returned null without a
        // log entry.
        var pack = PremiumCurrencyPackDefinition.GetDefinition($"market_{(int)MathF.Ceiling(price)}");
        if (pack is null)
            Session.Log.Error("cannot create market PremiumCurrencyPackDefinition");
        return pack;
    }

    /// <summary>
    /// Cuts the product to a whole number, then rounds up to a multiple of GemStep, with GemStep as
    /// the minimum: 23 becomes (23 + 9) / 10 * 10 = 30, and 0 becomes 10.
    /// </summary>
    public static int GetMarketGiveGems(PremiumCurrencyPackDefinition pack) =>
        Math.Max(GemStep, ((int)(pack.Cost * RemoteConfig.Instance.MarketGems) + GemStep - 1) / GemStep * GemStep);

    private sealed class State
    {
        public readonly Dictionary<string, MarketShowInfo> MarketDefinitions = [];
        public readonly List<MarketShowInfo> ShowMarketItemList = [];
    }
}
