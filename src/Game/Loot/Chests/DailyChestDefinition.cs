namespace Zuvivi.Loot;

/// <summary>One step in the repeating sequence of daily chests.</summary>
public sealed record DailyChestDefinition(int Step, string ChestId)
{
    public const string k_DataResourceFileName = "DailyChests";

    /// <summary>In the order of the sheet.</summary>
    public static List<DailyChestDefinition> Definitions => Session.Of<State>().Rows;

    public static void LoadDailyChestDefinitions()
    {
        Definitions.Clear();
        foreach (var row in new ExcelTextDatabase(k_DataResourceFileName).Rows)
            if (row["Step"].HasValue)
                Definitions.Add(new DailyChestDefinition(row["Step"], row["Chest ID"]));
    }

    public static DailyChestDefinition? GetChestDefinitionAfterDays(int index) =>
        Definitions.Count == 0 ? null : Definitions[index % Definitions.Count];

    private sealed class State
    {
        public readonly List<DailyChestDefinition> Rows = [];
    }
}
