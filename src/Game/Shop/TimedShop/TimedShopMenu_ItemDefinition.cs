namespace Zuvivi.Shop;

/// <summary>A row that the timed shop may draw. While it is on sale it holds the day's item and limit.</summary>
public sealed class TimedShopMenu_ItemDefinition : ShopRow
{
    public string TimedShopId { get; init; } = "";

    public string LootOrTemplateId { get; init; } = "";

    /// <summary>The loot table that the day's item is drawn from; empty when the row names an item.</summary>
    public string LootId { get; init; } = "";

    public string Slot { get; init; } = "";

    public int Weight { get; init; }

    public RangeI SaleLimitRange { get; init; } = new(1, 1);

    public int SaleLimit { get; set; }

    public int CostIncrement { get; init; }

    public string[] Tags { get; init; } = [];

    /// <summary>Today's sales; null when the row isn't on sale.</summary>
    public SaveData_TimedShopEntry? Entry => ShopSaveManager.GetSaveDataForTimedShopDefinition(this);

    public bool HasSalesLeft => Entry is { IsSoldOut: false };

    public static void Init_LoadDefinitions()
    {
        var rows = new ExcelTextDatabase("TimedShop").Rows.Where(static row => row["Timed Shop ID"].HasValue);
        Component_TimedShopMenu.SetPools(rows.Select(Read).DistinctBy(static definition => definition.LootOrTemplateId));
    }

    public override int GetCurrentCost() => BaseCost + (Entry?.m_timesPurchased ?? 0) * CostIncrement;

    // The last one of the day has no next.
    public override int GetFollowingCost() =>
        GetCurrentCost() + (Entry is { } entry && entry.m_saleLimit - entry.m_timesPurchased > 1 ? CostIncrement : 0);

    private static TimedShopMenu_ItemDefinition Read(ExcelRow row)
    {
        string goods = row["Item"];
        bool isLoot = LootTable.LootTables.ContainsKey(goods);
        return new()
        {
            TimedShopId = row["Timed Shop ID"],
            LootOrTemplateId = goods,
            LootId = isLoot ? goods : "",
            ObjectDef = isLoot ? null : MatchObjectDefinition.GetDefinition(goods),
            Slot = row["Price Tier"],
            Weight = row["Weight"],
            SaleLimitRange = row["Sale Limit Range"].RangeI() ?? new(1, 1),
            CurrencyType = row["Currency"].Enum<CurrencyID>(),
            BaseCost = row["Base Cost"],
            CostIncrement = row["Cost Increment"],
            RequireDiscoveryOf = ReadRequiredDiscovery(row),
            Tags = ReadTags(row),
        };
    }
}
