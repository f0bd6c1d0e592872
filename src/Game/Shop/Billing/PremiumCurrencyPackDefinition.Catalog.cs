using System.Globalization;

namespace Zuvivi.Shop;

// All packs of a run: those of the sheet, and those that offers make.
public sealed partial class PremiumCurrencyPackDefinition
{
    // The billing ids of the price levels are their price plus this.
    private const int PriceLevelBase = 48;
    private const int FirstDiscountedLevel = 50;
    private const int LastPriceLevel = 148;

    /// <summary>The packs of the sheet, in its order.</summary>
    public static List<PremiumCurrencyPackDefinition> Definitions => Session.Of<Catalog>().Sheet;

    public static UberDictionary<string, PremiumCurrencyPackDefinition> DefinitionMap => Session.Of<Catalog>().BySaveId;

    /// <summary>The save ids of the sheet's packs by their billing ids.</summary>
    public static Dictionary<string, string> DefinitionPayBillingIDs => Session.Of<Catalog>().SaveIds;

    public static void LoadDefinitions()
    {
        foreach (var row in new ExcelTextDatabase("Catalog_Gems").Rows.Where(row => row["AppleID"].HasValue))
        {
            var pack = new PremiumCurrencyPackDefinition(row);
            if (DefinitionMap.ContainsKey(pack.SaveID))
                continue;
            Definitions.Add(pack);
            DefinitionMap.Add(pack.SaveID, pack);
            DefinitionPayBillingIDs[pack.BillingID] = pack.SaveID;
        }
    }

    public static void UpdateWithRemoteStoreData()
    {
        foreach (var pack in DefinitionMap.Values)
        {
            pack.SetLocalizedNameAndCost(pack.Cost.ToString(CultureInfo.InvariantCulture), pack.DebugAnalyticsStoreItemName);
            pack.updatedWithRemote = true;
        }
    }

    /// <summary>Items named "gems" leave the list and become the pack's gems.</summary>
    public static PremiumCurrencyPackDefinition CreatePackDefAndSumGems(
        string saveId,
        string billingId,
        List<BundleItem>? bundleItems,
        string classifyTag
    )
    {
        bundleItems ??= [];
        int gems = bundleItems.Where(IsGems).Sum(item => item.Amount);
        bundleItems.RemoveAll(IsGems);
        return new PremiumCurrencyPackDefinition(saveId, billingId, gems, bundleItems, classifyTag);

        static bool IsGems(BundleItem item) => item.BundleItemID == "gems";
    }

    /// <summary>Rewards named "gems" are added to the pack's gems; the caller's list stays as it is.</summary>
    public static PremiumCurrencyPackDefinition CreatePackDefAndSumGems(
        string saveId,
        string billingId,
        List<GiftReward>? giftRewards,
        string classifyTag,
        int numberOfGems
    )
    {
        giftRewards ??= [];
        int gems = numberOfGems + giftRewards.Where(reward => reward.name == "gems").Sum(reward => reward.num);
        return new PremiumCurrencyPackDefinition(
            saveId,
            billingId,
            gems,
            giftRewards.FindAll(reward => reward.name != "gems"),
            classifyTag,
            0
        );
    }

    public static PremiumCurrencyPackDefinition CreatePackDefByGoodsDataAndSumGems(
        string saveId,
        string billingId,
        List<GoodsData> goods,
        string classifyTag,
        int numberOfGems
    ) =>
        CreatePackDefAndSumGems(
            saveId,
            billingId,
            goods.ConvertAll(each => new GiftReward
            {
                name = each.goodsType == GoodsType.Premium ? "gems" : each.goodsName,
                num = each.goodsCount,
            }),
            classifyTag,
            numberOfGems
        );

    /// <summary>The pack of a row of the sheet PackDefinition; null for a row without its two ids.</summary>
    public static PremiumCurrencyPackDefinition? CreateNewPackDefinition(ExcelRow row)
    {
        if (!row["id"].HasValue || !row["product_id"].HasValue)
            return null;
        var pack = CreatePackDefAndSumGems(
            row["id"],
            row["product_id"],
            GameUtil.GetGiftRewards(row["item"]),
            row["classifyTag"],
            row["diamond"]
        );
        (pack.PackStatus, pack.PackType, pack.PackGroup, pack.PackGroupIndex) = (
            row["status"],
            row["type"],
            row["group"],
            row["group_index"]
        );
        (pack.PackWorth, pack.PackTitle, pack.Cost, pack.PackWay, pack.PackLimit) = (
            row["worth"],
            row["name"],
            row["dollar"],
            row["ways"],
            row["limit"]
        );
        (pack.Original_BillingId, pack.Original_Price) = (row["original_product_id"], row["original_dollar"]);
        return pack;
    }

    public static PremiumCurrencyPackDefinition? GetDefinition(string? saveId) =>
        saveId is not null && DefinitionMap.TryGetValue(saveId, out var pack) ? pack : null;

    /// <summary>Finds only packs of the sheet.</summary>
    public static PremiumCurrencyPackDefinition? GetDefinitionByBillingId(string billingId) =>
        GetDefinition(DefinitionPayBillingIDs.GetValueOrDefault(billingId));

    public static PremiumCurrencyPackDefinition? GetStarterPackDefinition() => GetDefinition("starter_pack");

    public static PremiumCurrencyPackDefinition? GetMonthlyCardDefinition() => GetDefinition("dailypass1");

    public static PremiumCurrencyPackDefinition? GetBattlePassDefinition() =>
        GetDefinition(BattlePassPayMoneyID_v2) ?? GetDefinition(BattlePassPayMoneyID);

    public static float GetUSDPriceByBillingId(string billingId) => GetDefinitionByBillingId(billingId)?.Cost ?? 0;

    /// <summary>The price to show. Price levels have no row in the sheet, so the store is asked for them.</summary>
    public static string GetPriceByBillingId(string billingId) =>
        (GetDefinitionByBillingId(billingId) is { } pack ? UIUtil.GetBillingIdPrice(pack) : StorePrice(billingId)) ?? UnknownPrice;

    public static string GetLocalPriceByBillingId(string? billingId) =>
        string.IsNullOrEmpty(billingId) ? "" : StorePrice(billingId) ?? GetPriceByBillingId(billingId);

    /// <summary>The billing id of the price level that a discount leads to; empty for a pack without a usable billing id.</summary>
    /// <param name="takeOff">The share of the price that is left.</param>
    public static string ChangeTakeOffPriceBillingID(PremiumCurrencyPackDefinition? pack, float takeOff)
    {
        if (pack is null || !int.TryParse(pack.BillingID, CultureInfo.InvariantCulture, out int id) || id == 0)
            return "";
        if (Definitions.Contains(pack))
            return Discounted(pack.Cost);
        if (id is >= FirstDiscountedLevel and <= LastPriceLevel)
            return Discounted(id - PriceLevelBase);
        return GetDefinitionByBillingId(pack.BillingID) is { } listed ? Discounted(listed.Cost) : pack.BillingID;

        string Discounted(float cost)
        {
            int price = (int)MathF.Ceiling(cost);
            int lower = (int)MathF.Ceiling(price * takeOff);
            return price <= 1 || lower == price ? pack.BillingID : (lower + PriceLevelBase).ToString(CultureInfo.InvariantCulture);
        }
    }

    private static string? StorePrice(string billingId) => UIUtil.GetPriceInfo(billingId).GetValueOrDefault("price") as string;

    private sealed class Catalog
    {
        public readonly List<PremiumCurrencyPackDefinition> Sheet = [];
        public readonly UberDictionary<string, PremiumCurrencyPackDefinition> BySaveId = new(
            "DefinitionMap",
            "PremiumCurrencyPackDefinition"
        );
        public readonly Dictionary<string, string> SaveIds = [];
    }
}
