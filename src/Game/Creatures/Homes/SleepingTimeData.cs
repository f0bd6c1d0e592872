namespace Zuvivi.Creatures;

/// <summary>A row of sleep times, work capacities and skip costs by stars. The game doesn't load this table; its rules use the items' definitions.</summary>
public sealed class SleepingTimeData(ExcelRow row)
{
    public const string k_DataResourceFileName = "SleepingTime";

    public enum WorkCapacityVariant { VeryLow, Low, Mid, High }

    public enum SleepingTimeVariant { Low, Mid, High }

    public int StarThreshold { get; } = row["STAR AMOUNT"];
    public int VeryLowActionCount { get; } = row["VERY LOW ACTION COUNT"];
    public int LowActionCount { get; } = row["LOW ACTION COUNT"];
    public int MidActionCount { get; } = row["MID ACTION COUNT"];
    public int HighActionCount { get; } = row["HIGH ACTION COUNT"];
    public int LowSleepingTime { get; } = row["LOW SLEEP TIME"];
    public int MidSleepingTime { get; } = row["MID SLEEP TIME"];
    public int HighSleepingTime { get; } = row["HIGH SLEEP TIME"];
    public int VeryLowGemSkipCost { get; } = row["VERY LOW COST"];
    public int LowGemSkipCost { get; } = row["LOW COST"];
    public int MidGemSkipCost { get; } = row["MID COST"];
    public int HighGemSkipCost { get; } = row["HIGH COST"];

    private static List<SleepingTimeData> _sleepingTimeData => Session.Of<Table>().Rows;

    public static void LoadData() => Session.Of<Table>().Rows = new ExcelTextDatabase(k_DataResourceFileName).Rows.ConvertAll(static row => new SleepingTimeData(row));

    public static SleepingTimeData GetDataAtLevel(int starCount) => _sleepingTimeData.Find(row => row.StarThreshold > starCount) ?? _sleepingTimeData[^1];

    public static int GetSleepingTimeAtStarCount(int starCount, SleepingTimeVariant variant) => (variant, GetDataAtLevel(starCount)) switch
    {
        (SleepingTimeVariant.Low, var row) => row.LowSleepingTime,
        (SleepingTimeVariant.Mid, var row) => row.MidSleepingTime,
        (SleepingTimeVariant.High, var row) => row.HighSleepingTime,
        _ => 0,
    };

    public static int GetBaseWorkCapacityAtStarCount(int starCount, WorkCapacityVariant variant) => GetDataAtLevel(starCount).ActionCount(variant);

    public static int GetBaseWorkCapacityAtMasteryLevel(int masteryLevel, WorkCapacityVariant variant) => _sleepingTimeData[masteryLevel].ActionCount(variant);

    public static int GetGemSkipCost(int starCount, WorkCapacityVariant variant) => (variant, GetDataAtLevel(starCount)) switch
    {
        (WorkCapacityVariant.Low, var row) => row.LowGemSkipCost,
        (WorkCapacityVariant.Mid, var row) => row.MidGemSkipCost,
        (WorkCapacityVariant.High, var row) => row.HighGemSkipCost,
        (_, var row) => row.VeryLowGemSkipCost,
    };

    public static int GetMasteryLevel(int starCount) => _sleepingTimeData.TakeWhile(row => row.StarThreshold <= starCount).Count();

    public static (int Level, int Progress, int TierPoints) GetMasteryLevelDataFromStarCount(int starCount)
    {
        int level = GetMasteryLevel(starCount);
        int passed = level > 0 ? _sleepingTimeData[level - 1].StarThreshold : 0;
        int next = level < _sleepingTimeData.Count ? _sleepingTimeData[level].StarThreshold : passed;
        return (level, starCount - passed, next - passed);
    }

    private int ActionCount(WorkCapacityVariant variant) => variant switch
    {
        WorkCapacityVariant.VeryLow => VeryLowActionCount,
        WorkCapacityVariant.Low => LowActionCount,
        WorkCapacityVariant.Mid => MidActionCount,
        WorkCapacityVariant.High => HighActionCount,
        _ => 0,
    };

    private sealed class Table
    {
        public List<SleepingTimeData> Rows = [];
    }
}
