/*
 * Holds lists of items with fixed counts, which LoadPredefinedBundles reads from the sheets and
 * stores by id in the session's state.
 */
namespace Zuvivi.Loot;

/// <summary>A fixed list of loot, without chance.</summary>
public sealed class LootListDefinition
{
    private const int MostItems = 5;

    public static IReadOnlyList<string> k_DataResourceFileNames { get; } = ["LootLists", "LootLists_Event"];

    public static UberDictionary<string, LootListDefinition> Definitions => Session.Of<State>().Definitions;

    public List<ItemAmountPair> Items { get; } = [];

    public static void LoadPredefinedBundles()
    {
        foreach (var row in new ExcelTextDatabase([.. k_DataResourceFileNames]).Rows)
        {
            var id = row["List ID"];
            if (!id.HasValue)
                continue;
            var list = new LootListDefinition();
            // The first empty item cell ends the list: with Item 1 and Item 3 filled but Item 2
            // empty, only Item 1 is read. An empty count means 1.
            for (int i = 1; i <= MostItems && row[$"Item {i}"] is { HasValue: true } item; i++)
                list.Items.Add(new ItemAmountPair(item, row[$"Count {i}"] is { HasValue: true } count ? count : 1));
            Definitions.Add(id, list);
        }
    }

    private sealed class State
    {
        public readonly UberDictionary<string, LootListDefinition> Definitions = new("Definitions");
    }
}
