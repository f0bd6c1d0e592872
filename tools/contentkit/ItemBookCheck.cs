using System.Globalization;

namespace Zuvivi.Tools.Contents;

/// <summary>The item book tells the truth: each listed source really gives a member of its chain, and each task can be done and pays.</summary>
internal sealed class ItemBookCheck : IContentCheck
{
    private const int MostSuggested = 3;

    /// <summary>The columns of the source table, each with the item columns whose loot it speaks of.</summary>
    private static readonly (string Way, string[] Columns)[] itemWays =
    [
        ("Harvest", ["Harvest Loot"]),
        ("Tap", ["On Tap: Create", "OT: Bonus List", "OT: Bonus Loot", "OT: BL2"]),
        ("Nearby", ["Loot Spawn Nearby"]),
    ];

    private static readonly string[] ways = ["Harvest", "Tap", "Combos", "Nearby", "Other"];

    public void Run(GameContent content, FaultList faults)
    {
        var chains = content
            .Items.Values.Where(IsInBook)
            .GroupBy(item => (Type: Of(item, "Key - Type"), Order: Of(item, "key - Order")))
            .ToDictionary(chain => chain.Key, chain => chain.ToList());
        var sources = Sources(content).ToList();
        var listed = new HashSet<(string, string)>();
        foreach (var (sheet, row) in content.Rows("DiscoveryTask_Source"))
        {
            var key = (sheet.Text(row, "Chain Type"), sheet.Text(row, "Chain ID"));
            if (!chains.TryGetValue(key, out var members) || !listed.Add(key))
            {
                faults.Add(sheet.At(row, "Chain ID"), "no chain of the book has this type and order, or an earlier row has it");
                continue;
            }
            foreach (string way in ways)
            foreach (string name in Parts(sheet.Text(row, way)).Except(Giving(sources, way, members)))
                faults.Add(sheet.At(row, way), $"{name} gives nothing of {Of(members[0], "Key - Chain")} in this way");
        }
        foreach (var (key, members) in chains)
        {
            foreach (var member in members.Where(member => Of(member, "Rarity").Length == 0))
                faults.AddUnmade(
                    member.Sheet.At(member.Row, "Key - Type"),
                    $"{member.Text} needs a Rarity as well: its card in the book shows it"
                );
            if (key.Order.Length == 0)
                faults.Add(
                    members[0].Sheet.At(members[0].Row, "key - Order"),
                    $"the chain needs a place on its page of the book: the next free one is {chains.Keys.Where(other => other.Type == key.Type).Max(other => Number(other.Order) ?? 0) + 1}"
                );
            else if (members.Find(member => Of(member, "Key - Chain") != Of(members[0], "Key - Chain")) is { Sheet: not null } stranger)
                faults.Add(stranger.Sheet.At(stranger.Row, "key - Order"), $"{Of(members[0], "Key - Chain")} has the same type and order");
            else if (!listed.Contains(key))
                faults.AddUnmade(
                    members[0].Sheet.At(members[0].Row, "Key - Chain"),
                    $"{Of(members[0], "Key - Chain")} has no row in DiscoveryTask_Source, such as: {key.Type},{key.Order},{Suggestion(content, sources, members)}"
                );
        }
        CheckTasks(content, [.. chains.Values.SelectMany(members => members)], faults);
    }

    private static void CheckTasks(GameContent content, List<Cell> entries, FaultList faults)
    {
        var rewards = content.Rows("Rewards").Select(reward => reward.Sheet.Text(reward.Row, "Reward ID")).ToHashSet();
        foreach (var (sheet, row) in content.Rows("DiscoveryTask_Goals_v2"))
        {
            if (!rewards.Contains(sheet.Text(row, "RewardsId")))
                faults.Add(sheet.At(row, "RewardsId"), "Rewards has no such row");
            string type = sheet.Text(row, "TargetTypeChain");
            var counted = entries.Where(item => type.Length == 0 || Of(item, "Key - Type") == type);
            int most =
                sheet.Text(row, "TargetGoalType") == "Score"
                    ? counted.Sum(item => Number(Of(item, "Atlas Integral")) ?? Number(Of(item, "Chain Order")) ?? 0)
                    : counted.Count(item => Of(item, "iLvl") == sheet.Text(row, "TargetLevel"));
            if (Number(sheet.Text(row, "TargetCount")) > most)
                faults.Add(sheet.At(row, "TargetCount"), $"the whole book has only {most}");
        }
    }

    /// <summary>Everything that gives items: the way, the name that the source table has for it, and what it can give.</summary>
    private static IEnumerable<Source> Sources(GameContent content)
    {
        var loot = content
            .Rows("LootTables")
            .Select(table => (Name: table.Sheet.Text(table.Row, "Loot Table Name"), table.Sheet, table.Row))
            .Concat(content.Rows("LootLists").Select(list => (Name: list.Sheet.Text(list.Row, "List ID"), list.Sheet, list.Row)))
            .SelectMany(table => Texts(table.Sheet, table.Row, "Item").Select(drop => (table.Name, Drop: drop)))
            .ToLookup(entry => entry.Name, entry => entry.Drop);

        foreach (var (way, columns) in itemWays)
        foreach (var item in content.Items.Values)
            yield return new Source(way, item.Text, Resolve(columns.SelectMany(column => Parts(Of(item, column)))));
        foreach (var (sheet, row) in content.Rows("Combos"))
            yield return new Source(
                "Combos",
                sheet.Text(row, "Match Input Item"),
                Resolve(Texts(sheet, row, "Default Output", "Chance Item"))
            );
        yield return new Source(
            "Other",
            "Icon_Shop",
            Resolve(content.Rows("Catalog_Shop", "Catalog_Build").Select(ware => ware.Sheet.Text(ware.Row, "Item")))
        );
        yield return new Source(
            "Other",
            "Icon_Level",
            Resolve(content.Rows("Levels").SelectMany(level => Texts(level.Sheet, level.Row, "Reward", "Free Coin 1", "Premium Loot")))
        );
        yield return new Source("Other", "Icon_PremiumShop", ["Premium_1_Root"]);

        HashSet<string> Resolve(IEnumerable<string> names)
        {
            var found = new HashSet<string>();
            var open = new Stack<string>(names);
            while (open.TryPop(out string? name))
                if (found.Add(name))
                    foreach (string drop in loot[name])
                        open.Push(drop);
            return found;
        }
    }

    private static IEnumerable<string> Giving(List<Source> sources, string way, List<Cell> members) =>
        sources
            .Where(source => source.Way == way && members.Exists(member => source.Gives.Contains(member.Text)))
            .Select(source => source.Name);

    /// <summary>Prefers sources that the book lists itself, each from another chain, and leaves out the chain's own merges.</summary>
    private static string Suggestion(GameContent content, List<Source> sources, List<Cell> members) =>
        string.Join(
            ',',
            ways.Select(way =>
            {
                var names = Giving(sources, way, members)
                    .Where(name => way != "Combos" || !members.Exists(member => member.Text == name))
                    .Select(name =>
                        (
                            Name: name,
                            Chain: content.Items.TryGetValue(name, out var item) && IsInBook(item) ? Of(item, "Key - Chain") : null
                        )
                    )
                    .OrderBy(source => source.Chain is null)
                    .DistinctBy(source => source.Chain ?? source.Name)
                    .Take(MostSuggested)
                    .Select(source => source.Name)
                    .ToList();
                return names.Count > 1 ? $"\"{string.Join(',', names)}\"" : string.Concat(names);
            })
        );

    private static bool IsInBook(Cell item) =>
        Of(item, "Key - Chain").Length > 0
        && Of(item, "Key - Type") is "Resources" or "Building" or "Elf" or "Goods"
        && Of(item, "Chain Tag") is var tag
        && (tag is "" or "Event" || tag.Split(',', ' ').Contains("Garden"));

    /// <summary>The cells of all columns whose header contains one of these words.</summary>
    private static IEnumerable<string> Texts(Sheet sheet, SheetRow row, params string[] words) =>
        sheet
            .Headers.Where(header => words.Any(word => header.Contains(word, StringComparison.Ordinal)))
            .Select(header => sheet.Text(row, header));

    private static string Of(Cell item, string header) => item.Sheet.Text(item.Row, header);

    private static string[] Parts(string list) => list.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    private static int? Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : null;

    private sealed record Source(string Way, string Name, HashSet<string> Gives);
}
