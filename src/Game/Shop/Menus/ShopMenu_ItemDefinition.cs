namespace Zuvivi.Shop;

/// <summary>A row of the egg or chest shop.</summary>
public sealed class ShopMenu_ItemDefinition : ShopRow
{
    public static IReadOnlyList<string> k_DataResourceFileName { get; } = ["Catalog_Shop", "Catalog_Shop_Event"];

    public int CategoryCostIncrement { get; init; }

    public CategoryID CostIncrementCategory { get; init; }

    public int PermaCostIncrement { get; init; }

    public string PermaIncrementTag { get; init; } = "";

    /// <summary>Ignored when it is below the base cost.</summary>
    public int CostCap { get; init; } = -1;

    public bool ShowInShopMenu_Eggs { get; init; }

    public bool ShowInShopMenu_Chest { get; init; }

    public string[] Tags { get; init; } = [];

    public float IconScaleFactor { get; init; } = 1;

    /// <summary>The purchase limit is reset at midnight.</summary>
    public bool isTimeRefresh { get; init; }

    /// <summary>Hours to wait after each purchase.</summary>
    public int intervalHours { get; init; }

    public int Limit { get; init; } = -1;

    public bool HasCategoryCostIncrement => CategoryCostIncrement > 0;

    public bool HasPermaCostIncrement => PermaCostIncrement > 0;

    public bool HasLimit => Limit > 0;

    public static void Init_LoadDefinitions()
    {
        var byTag = Component_ShopMenu.MenuItemDefinitionsPerTag;
        byTag.Clear();
        var rows = new ExcelTextDatabase([.. k_DataResourceFileName]).Rows.Where(static row => row["Item"].HasValue);
        foreach (var definition in rows.Select(Read).DistinctBy(static definition => definition.SaveID))
        foreach (string tag in definition.Tags)
            if (!byTag.TryAdd(tag, [definition]))
                byTag[tag].Add(definition);
    }

    /// <summary>A row that sells any item for its take-home price in gems.</summary>
    public static ShopMenu_ItemDefinition? CreateTempShopItemByDef(MatchObjectDefinition? itemDefinition) =>
        itemDefinition is null
            ? null
            : new()
            {
                SaveID = itemDefinition.TemplateName + "_EBU_Premium",
                ObjectDef = itemDefinition,
                CurrencyType = CurrencyID.Premium,
                BaseCost = itemDefinition.TakeHomeCost,
            };

    public override int GetCurrentCost() => CostAfter(0);

    public override int GetFollowingCost() => CostAfter(CategoryCostIncrement + PermaCostIncrement);

    private int CostAfter(int increments)
    {
        long cost = (long)BaseCost + increments;
        if (HasCategoryCostIncrement)
            cost += CountOwned(CostIncrementCategory) * CategoryCostIncrement;
        if (HasPermaCostIncrement)
            cost += PermaCostIncManager.GetIncrementValue(PermaIncrementTag);
        return AsPrice(CostCap >= BaseCost ? Math.Min(cost, CostCap) : cost);
    }

    private static ShopMenu_ItemDefinition Read(ExcelRow row)
    {
        int permanent = row["Perma-Increment"];
        if (permanent > 0 && !row["Perma-Increment Tag"].HasValue)
            GuiManager.ErrorMessage(
                $"Expected shop definition {row["Item"]} to have a Perma-Increment Tag because it has a Perma-Increment."
            );
        return new()
        {
            SaveID = row["Save ID"],
            ObjectDef = MatchObjectDefinition.GetDefinition(row["Item"]),
            CurrencyType = row["Currency"].Enum<CurrencyID>(),
            BaseCost = row["Cost"],
            CategoryCostIncrement = row["Cost Increment"],
            CostIncrementCategory = ReadIncrementCategory(row, "shop"),
            PermaCostIncrement = permanent,
            PermaIncrementTag = permanent > 0 ? row["Perma-Increment Tag"].String() : "",
            StarsToUnlock = row["Stars to Unlock"],
            CostCap = row["Cost Cap"] is { HasValue: true } cap ? cap.Int32() : -1,
            ShowInShopMenu_Eggs = row["Show in: Egg Button"],
            ShowInShopMenu_Chest = row["Show in: Chest Button"],
            Tags = ReadTags(row),
            RequireDiscoveryOf = ReadRequiredDiscovery(row),
            IconScaleFactor = row["Icon Scale Factor"] is { HasValue: true } scale ? scale.Float() : 1,
            isTimeRefresh = row["Limit To Day"].HasValue,
            intervalHours = row["Interval Hours"],
            Limit = row["Purchase Limit"] is { HasValue: true } limit ? limit.Int32() : -1,
            order = row["Order"],
        };
    }
}
