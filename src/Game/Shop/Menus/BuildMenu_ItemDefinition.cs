namespace Zuvivi.Shop;

/// <summary>A row of the build shop: a building, and the site that elves turn into it.</summary>
public sealed class BuildMenu_ItemDefinition : ShopRow
{
    public string BuildSiteTemplateName { get; init; } = "";

    public SceneObject? Template => ObjectDef?.Template;

    public int BuildTime_Hours { get; init; }

    public int BuildTime_Mins { get; init; }

    public int BuildTime_Seconds { get; init; }

    public int SpeedUpCost { get; init; }

    public int CostIncrement { get; init; }

    public CategoryID CostIncrementCategory { get; init; }

    public bool ShowInHomeMenu { get; init; }

    public bool ShowInLevelMenu { get; init; }

    public bool HasCostIncrement => CostIncrement > 0;

    public static void Init_LoadDefinitions()
    {
        var rows = new ExcelTextDatabase("Catalog_Build").Rows.Where(static row => row["Item"].HasValue);
        Component_BuildMenu.MenuItemDefinitions.Clear();
        Component_BuildMenu.MenuItemDefinitions.AddRange(rows.Select(Read).DistinctBy(static definition => definition.SaveID));
    }

    public override int GetCurrentCost() =>
        HasCostIncrement ? AsPrice(BaseCost + CountOwned(CostIncrementCategory) * CostIncrement) : BaseCost;

    public override int GetFollowingCost() => AsPrice((long)GetCurrentCost() + CostIncrement);

    private static BuildMenu_ItemDefinition Read(ExcelRow row) =>
        new()
        {
            SaveID = row["Save ID"],
            ObjectDef = MatchObjectDefinition.GetDefinition(row["Item"]),
            BuildSiteTemplateName = row["Building Site"],
            BuildTime_Hours = row["Build Hrs"],
            BuildTime_Mins = row["Build Mins"],
            BuildTime_Seconds = row["Build Secs"],
            StarsToUnlock = row["Stars to Unlock"],
            CurrencyType = row["Currency"].Enum<CurrencyID>(),
            SpeedUpCost = row["Speed Up Cost"],
            BaseCost = row["Cost"],
            CostIncrement = row["Cost Increment"],
            CostIncrementCategory = ReadIncrementCategory(row, "build"),
            ShowInHomeMenu = row["Show in Home Menu"],
            ShowInLevelMenu = row["Show in Level Menu"],
            order = row["Order"],
        };
}
