namespace Zuvivi.Loot;

/// <summary>Which nest, chest and vault go with which egg.</summary>
public static class EggNestChestMap
{
    public const string k_resourceFileName = "EggNestChestMap";

    public static UberDictionary<string, EggNestChestSet> Map => Session.Of<State>().Map;

    public static void Load()
    {
        Map.Clear();
        foreach (var row in new ExcelTextDatabase(k_resourceFileName).Rows)
            if (row["Egg"] is { HasValue: true } egg)
                Map.Add(egg, new EggNestChestSet(egg, row));
    }

    public static MatchObjectDefinition? TryGetChestDefinition(string forEgg) =>
        Map.TryGetValue(forEgg, out var set) && !set.NullChest ? MatchObjectDefinition.GetDefinition(set.EggChestTemplateName) : null;

    public static MatchObjectDefinition? TryGetVaultDefinition(string forEgg) =>
        Map.TryGetValue(forEgg, out var set) && !set.NullVault ? MatchObjectDefinition.GetDefinition(set.NestVaultTemplateName) : null;

    private sealed class State
    {
        public readonly UberDictionary<string, EggNestChestSet> Map = new("Map");
    }
}
