namespace Zuvivi.Shop;

/// <summary>What the rows of all coin shops have in common: an item, its price and its star unlock.</summary>
public abstract class ShopRow
{
    public string SaveID { get; init; } = "";

    public MatchObjectDefinition? ObjectDef { get; set; }

    public string TemplateName => ObjectDef?.TemplateName ?? "";

    public CurrencyID CurrencyType { get; init; }

    public int BaseCost { get; init; }

    public int StarsToUnlock { get; init; }

    public MatchObjectDefinition? RequireDiscoveryOf { get; init; }

    public int order { get; init; }

    public bool Unlocked => StarsToUnlock < 1 || ShopSaveManager.DidPlayerActivateUnlock(SaveID);

    public bool ReadyToUnlock => !Unlocked && UnlockIn == 0;

    public bool Locked => !Unlocked && UnlockIn > 0;

    /// <summary>Stars that are still missing.</summary>
    public int UnlockIn => Math.Max(0, StarsToUnlock - LevelDataManager.TotalStarsEarned);

    /// <summary>Open rows by their order, then locked ones by their stars.</summary>
    internal (bool IsLocked, int Place) SortKey => Locked ? (true, StarsToUnlock) : (false, order);

    public abstract int GetCurrentCost();

    /// <summary>What the one after the next purchase costs.</summary>
    public virtual int GetFollowingCost() => GetCurrentCost();

    public bool CanShowInShop() =>
        RequireDiscoveryOf
            is null
                or { m_discoveryState: DiscoveryItemStateID.JustDiscoveredAndUnlockable or DiscoveryItemStateID.Discovered };

    /// <summary>
    /// The owned items of a category on the board and in loot orbs, each as the first-level items it was merged from.
    /// A building site counts as its building, so that the price rises with the purchase.
    /// </summary>
    protected static long CountOwned(CategoryID category)
    {
        long count = 0;
        foreach (var item in DrawnObject.Owned(category))
            count += Weight(item.Definition);
        foreach (var site in DrawnObject.Buildables.Where(static site => !site.InFog))
            count += Weight(site.Constructible.OrNone()?.TargetDefinition);
        foreach (var orb in DrawnObject.Owned(CategoryID.LootOrbs))
        {
            foreach (string name in orb.CustomLootBundle.TemplateLoot)
                count += Weight(MatchObjectDefinition.GetDefinition(name));
            foreach (var record in orb.CustomLootBundle.InstanceLoot)
                count += Weight(
                    MatchObjectDefinition.GetDefinition(
                        record.m_constructibleData?.m_targetTemplateName is { Length: > 0 } building ? building : record.m_templateName
                    )
                );
        }
        return count;

        long Weight(MatchObjectDefinition? item) =>
            item is not null && item.HasCategory(category) ? (long)Math.Pow(3, Math.Max(item.ItemLevel - 1, 0)) : 0;
    }

    protected static int AsPrice(long cost) => (int)Math.Min(cost, int.MaxValue);

    protected static MatchObjectDefinition? ReadRequiredDiscovery(ExcelRow row)
    {
        var cell = row["Required Discovery"];
        var item = MatchObjectDefinition.GetDefinition(cell);
        if (cell.HasValue && item is null)
            GuiManager.ErrorMessage("Shop data has a bad entry in _Required Discovery_ of: " + cell);
        return item;
    }

    /// <param name="kind">"shop" or "build", for the error message.</param>
    protected static CategoryID ReadIncrementCategory(ExcelRow row, string kind)
    {
        if (row["Cost Increment"].Int32() < 1)
            return CategoryID.NONE;
        if (row["Cost Increment Category"] is { HasValue: true } category)
            return category.Enum<CategoryID>();
        GuiManager.ErrorMessage(
            $"Expected {kind} definition {row["Item"]} to have a Cost Increment Category because it has a Cost Increment."
        );
        return CategoryID.NONE;
    }

    protected static string[] ReadTags(ExcelRow row) => row.HasColumn("Tag") ? row["Tag"].StringArray() ?? [] : [];
}
