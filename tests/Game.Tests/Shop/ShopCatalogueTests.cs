using Zuvivi.Tests.Loot;

namespace Zuvivi.Tests.Shop;

public sealed class ShopCatalogueTests : RewardGameTest
{
    // Five items merge into two.
    private const double ItemsPerMerge = 2.5;

    [Test]
    public void NoRowGivesBackMoreThanItCosts()
    {
        var rows = Component_ShopMenu.MenuItemDefinitionsPerTag.Values.SelectMany(static rows => rows).Distinct().ToList();
        Assert.That(
            rows.Where(static row => row.BaseCost == 0),
            Has.All.Property("intervalHours").GreaterThan(0),
            "a free row needs a wait"
        );
        var offers = rows.Concat<ShopRow>(Component_BuildMenu.MenuItemDefinitions)
            .Select(static row => (Item: row.ObjectDef!, Cost: InGems(row.CurrencyType, row.BaseCost)))
            .ToList();
        foreach (var row in new ExcelTextDatabase("TimedShop").Rows)
        foreach (string item in LootTable.LootTables[row["Item"]]?.GetAllLoots() ?? [row["Item"]])
            offers.Add((MatchObjectDefinition.GetDefinition(item)!, InGems(row["Currency"].Enum<CurrencyID>(), row["Base Cost"].Int32())));

        Assert.That(
            BestReturn(MatchObjectDefinition.GetDefinition("Treasure_Chest")!),
            Is.Positive,
            "the valuation finds no coins in a chest"
        );
        foreach (var (item, cost) in offers.Where(static offer => offer.Cost > 0))
            Assert.That(BestReturn(item), Is.LessThan(cost), item.TemplateName);
    }

    [Test]
    public void ShownChancesAreThoseOfTheRoll()
    {
        // Capling 0.33, else the table of the early eggs.
        var table = LootTable.LootTables["Eggs_Home"]!;
        var shown = Component_LootInfoButton.GetChances(table).ToList();
        var rolled = Enumerable.Range(0, 4000).Select(_ => table.DropTemplate()!).CountBy(static item => item).ToDictionary();
        Assert.That(shown.Sum(static drop => drop.Chance), Is.EqualTo(1).Within(0.001));
        foreach (var (item, chance) in shown)
            Assert.That(rolled[item.TemplateName] / 4000f, Is.EqualTo(chance).Within(0.05), item.TemplateName);
    }

    private static double InGems(CurrencyID currency, double amount) =>
        currency switch
        {
            CurrencyID.Emblems => amount / 10,
            CurrencyID.Stone => amount / 4,
            _ => amount,
        };

    /// <summary>In gems, for each one of many: merged as far as pays best, then sold or tapped.</summary>
    private static double BestReturn(MatchObjectDefinition item, int depth = 0) =>
        depth > 3
            ? 0
            : MatchObjectDefinition
                .Definitions.Values.Where(kind =>
                    kind == item || item.ChainObj is not null && kind.ChainObj == item.ChainObj && kind.ChainPosition > item.ChainPosition
                )
                .Max(kind =>
                    Math.Max(InGems(CurrencyID.Emblems, kind.GetSellValue(false)), TapReturn(kind, depth))
                    / Math.Pow(ItemsPerMerge, kind.ChainPosition - item.ChainPosition)
                );

    private static double TapReturn(MatchObjectDefinition item, int depth) =>
        item.TapBehavior switch
        {
            { CustomTapName: "CustomCall_EmblemTapped" } => InGems(CurrencyID.Emblems, item.Strength),
            { CustomTapName: "CustomCall_StoneTapped" } => InGems(CurrencyID.Stone, item.Strength),
            { CustomTapName: "CustomCall_PremiumTapped" } => item.Strength,
            { CreateOnTap: { } loot } tap => Math.Max(1, item.NumTaps.Max)
                * Math.Max(1, tap.CreationCount_Range.Max)
                * Component_LootInfoButton.GetChances(loot).Sum(drop => drop.Chance * BestReturn(drop.Item, depth + 1)),
            _ => 0,
        };
}
