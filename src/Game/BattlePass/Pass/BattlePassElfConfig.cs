/*
 * Translates a name into the item that stands for it in a given month, from a table with a row for
 * each name and a column for each month. Until LoadBattlePassElfConfig has run, names come back
 * unchanged.
 */
namespace Zuvivi.BattlePass;

/// <summary>Which item stands for a name such as "Season_Egg" in which month.</summary>
public static class BattlePassElfConfig
{
    private const string k_DataResourceFileName = "BattlePass_IndexTable";

    private static Dictionary<string, string[]> configs => Session.Of<State>().Configs;

    public static void LoadBattlePassElfConfig()
    {
        configs.Clear();
        new ExcelTextDatabase(k_DataResourceFileName).Rows.ForEach(LoadRowData);
    }

    /// <summary>
    /// Month 3 reads entry 2. An unknown name, a month outside 1 to 12 and a blank cell all give
    /// the name itself.
    /// </summary>
    public static string GetBattlePassElfName(int month, string name) =>
        configs.GetValueOrDefault(name)?.ElementAtOrDefault(month - 1) is { Length: > 0 } item ? item : name;

    public static string GetCurMonthBattlePassElfName(string name) => GetBattlePassElfName(TimeUtils.UtcNow.Month, name);

    private static void LoadRowData(ExcelRow row)
    {
        string type = row["Type"];
        if (type.Length == 0)
            return;
        var months = Enumerable.Range(1, BattlePassData.Months).Select(month => $"BattlePass_{month}");
        // A missing column is stored as "", which keeps each entry at its month's place. Of two
        // rows with the same type, the first stays and the second is reported.
        if (!configs.TryAdd(type, [.. months.Select(column => row.HasColumn(column) ? row[column].cellData : "")]))
            GuiManager.ErrorMessage($"ERROR: Found two Activity Obj Type with the same Type Name! --> [{type}]");
    }

    private sealed class State
    {
        public readonly Dictionary<string, string[]> Configs = [];
    }
}
