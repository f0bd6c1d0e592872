namespace Zuvivi.Seasonal;

/// <summary>Maps a generic name such as "MapleChest_3" to each season's item, and back.</summary>
public static class LeafChestConfig
{
    public const string k_DataResourceFileName = "Rewards";

    private static readonly LeafActivityType[] seasons =
    [
        LeafActivityType.Winter,
        LeafActivityType.Summer,
        LeafActivityType.Autumn,
        LeafActivityType.Spring,
    ];

    /// <summary>For each generic name the items in the order of the seasons' numbers; null where the sheet has no column.</summary>
    private static OrderedDictionary<string, string?[]> configs => Session.Of<State>().Configs;

    public static void LoadLeafChestConfig()
    {
        configs.Clear();
        LoadSheet();
    }

    public static void LoadSheet()
    {
        foreach (var row in new ExcelTextDatabase(k_DataResourceFileName).Rows)
            if (row["IsMaple?"].HasValue && row["Reward ID"].HasValue)
                LoadRowData(row);
    }

    public static void LoadRowData(ExcelRow row)
    {
        string name = row["Reward ID"];
        if (!configs.TryAdd(name, Array.ConvertAll(seasons, season => ItemIn(season + "Chest"))))
            GuiManager.ErrorMessage($"ERROR: Found two Activity Obj Type with the same Type Name! --> [{name}]");

        // A cell is a reward text: the item, a comma and a count.
        string? ItemIn(string column) =>
            !row.HasColumn(column) ? null
            : row[column].HasValue ? ((string)row[column]).Split(',')[0]
            : "";
    }

    public static string GetLeafChestItemName(LeafActivityType activityType, string objType) =>
        configs.GetValueOrDefault(objType)?.ElementAtOrDefault((int)activityType - 1) ?? objType;

    public static string GetLeafChestTypeName(string objName) =>
        configs.FirstOrDefault(entry => entry.Value.Contains(objName)).Key ?? objName;

    private sealed class State
    {
        public readonly OrderedDictionary<string, string?[]> Configs = [];
    }
}
