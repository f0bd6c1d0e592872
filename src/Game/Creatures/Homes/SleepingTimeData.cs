/*
 * Finds the row, level and progress that belong to a number of stars. LoadData must run before the
 * lookups, because the list starts empty and GetDataAtLevel throws on an empty one. Rows must
 * stand in ascending order of threshold, since the searches stop at the first row that is higher.
 */
namespace Zuvivi.Creatures;

/// <summary>A row of sleep times, work capacities and skip costs by stars. The game doesn't load this table; its rules use the items' definitions.</summary>
public sealed partial class SleepingTimeData(ExcelRow row)
{
    public const string k_DataResourceFileName = "SleepingTime";

    public enum WorkCapacityVariant
    {
        VeryLow,
        Low,
        Mid,
        High,
    }

    public enum SleepingTimeVariant
    {
        Low,
        Mid,
        High,
    }

    public int StarThreshold { get; } = row["STAR AMOUNT"];
    public int LowSleepingTime { get; } = row["LOW SLEEP TIME"];
    public int MidSleepingTime { get; } = row["MID SLEEP TIME"];
    public int HighSleepingTime { get; } = row["HIGH SLEEP TIME"];

    private static List<SleepingTimeData> _sleepingTimeData => Session.Of<Table>().Rows;

    public static void LoadData() =>
        Session.Of<Table>().Rows = new ExcelTextDatabase(k_DataResourceFileName).Rows.ConvertAll(static row => new SleepingTimeData(row));

    /// <summary>
    /// Takes the first row whose threshold is above the stars, or the last row when none is. With
    /// thresholds 10, 25 and 50, 10 stars give the row of 25, and 60 stars the row of 50.
    /// </summary>
    public static SleepingTimeData GetDataAtLevel(int starCount) =>
        _sleepingTimeData.Find(row => row.StarThreshold > starCount) ?? _sleepingTimeData[^1];

    public static int GetSleepingTimeAtStarCount(int starCount, SleepingTimeVariant variant) =>
        (variant, GetDataAtLevel(starCount)) switch
        {
            (SleepingTimeVariant.Low, var row) => row.LowSleepingTime,
            (SleepingTimeVariant.Mid, var row) => row.MidSleepingTime,
            (SleepingTimeVariant.High, var row) => row.HighSleepingTime,
            _ => 0,
        };

    public static int GetMasteryLevel(int starCount) => _sleepingTimeData.TakeWhile(row => row.StarThreshold <= starCount).Count();

    /// <summary>
    /// With thresholds 10, 25 and 50, 30 stars give level 2, progress 5 and 25 tier points. 60
    /// stars give level 3, progress 10 and 0 tier points, so check TierPoints before dividing by
    /// it.
    /// </summary>
    public static (int Level, int Progress, int TierPoints) GetMasteryLevelDataFromStarCount(int starCount)
    {
        int level = GetMasteryLevel(starCount);
        int passed = level > 0 ? _sleepingTimeData[level - 1].StarThreshold : 0;
        int next = level < _sleepingTimeData.Count ? _sleepingTimeData[level].StarThreshold : passed;
        return (level, starCount - passed, next - passed);
    }

    private sealed class Table
    {
        public List<SleepingTimeData> Rows = [];
    }
}
