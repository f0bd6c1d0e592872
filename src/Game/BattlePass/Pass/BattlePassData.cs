/*
 * Reads the "BattlePass" table into a dictionary by level, kept in the session's state, and makes
 * rewards from its rows on demand. Load has to run before GetData finds anything. Each object
 * keeps its row, because the reward columns are picked by month only when a reward is asked for.
 */
namespace Zuvivi.BattlePass;

/// <summary>A level of the pass: its task, and its two rewards for each month.</summary>
public sealed class BattlePassData
{
    public const int Months = 12;

    private const string Source = "battlepass";

    private readonly ExcelRow row;

    private BattlePassData(ExcelRow row)
    {
        this.row = row;
        level = row["Level"];
        TaskType = row["Objective Type"].Enum<GameActionTypeID>();
        TargetCategory = row["Object Target Category"] is { HasValue: true } category ? category.Enum<CategoryID>() : CategoryID.NONE;
        // A negative count in the table becomes 0.
        TimesToComplete = Math.Max(row["Count"].Int32(), 0);
        LocKeyText = row["Key - Text"];
    }

    public int level { get; }

    public GameActionTypeID TaskType { get; }

    public CategoryID TargetCategory { get; }

    public int TimesToComplete { get; }

    public string LocKeyText { get; }

    private static Dictionary<int, BattlePassData> dataConfig => Session.Of<State>().Rows;

    public static BattlePassData? GetData(int level) => dataConfig.GetValueOrDefault(level);

    public static void Load()
    {
        // Cleared first, so that a level missing from the new table doesn't linger. Of two rows
        // with the same level, the later one wins.
        dataConfig.Clear();
        foreach (var data in new ExcelTextDatabase("BattlePass").Rows.Select(static row => new BattlePassData(row)))
            dataConfig[data.level] = data;
    }

    /// <summary>
    /// The month is part of the column name: month 8 reads FreeItem8 and FreeItemCount8.
    /// </summary>
    public RewardItem NormalReward(int month) => new(row[$"FreeItem{month}"], row[$"FreeItemCount{month}"], Source);

    /// <summary>Made at each call, since a buff reward holds its name in the current language.</summary>
    public RewardItem PayReward(int month)
    {
        string item = row[$"BattlePassItem{month}"];
        string buffs = row[$"buff{month}"];
        int count = row[$"BattlePassItemCount{month}"];
        // Text in the month's buff column makes this a RewardItemBuff, the type that
        // GetCurrentBuffInfo looks for.
        return buffs.Length == 0 ? new RewardItem(item, count, Source) : new RewardItemBuff(item, count, buffs);
    }

    private sealed class State
    {
        public readonly Dictionary<int, BattlePassData> Rows = [];
    }
}
