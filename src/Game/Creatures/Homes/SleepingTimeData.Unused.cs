/*
 * Adds work capacities and gem skip costs to the sleep table, read from the row that the
 * constructor receives. Lookups by stars find their row through GetDataAtLevel, while the lookup
 * by mastery level indexes the list directly; the variant then picks the column.
 */
namespace Zuvivi.Creatures;

// The game itself doesn't call these.
public sealed partial class SleepingTimeData
{
    public int VeryLowActionCount { get; } = row["VERY LOW ACTION COUNT"];

    public int LowActionCount { get; } = row["LOW ACTION COUNT"];

    public int MidActionCount { get; } = row["MID ACTION COUNT"];

    public int HighActionCount { get; } = row["HIGH ACTION COUNT"];

    public int VeryLowGemSkipCost { get; } = row["VERY LOW COST"];

    public int LowGemSkipCost { get; } = row["LOW COST"];

    public int MidGemSkipCost { get; } = row["MID COST"];

    public int HighGemSkipCost { get; } = row["HIGH COST"];

    public static int GetBaseWorkCapacityAtStarCount(int starCount, WorkCapacityVariant variant) =>
        GetDataAtLevel(starCount).ActionCount(variant);

    /// <summary>
    /// The level is used as a zero-based row index, so it must be below the number of rows or the
    /// indexer throws. GetMasteryLevel returns that number itself once the stars reach the last
    /// threshold.
    /// </summary>
    public static int GetBaseWorkCapacityAtMasteryLevel(int masteryLevel, WorkCapacityVariant variant) =>
        _sleepingTimeData[masteryLevel].ActionCount(variant);

    /// <summary>
    /// VeryLow and undefined variants share the last arm and get the very low cost, whereas
    /// ActionCount gives 0 for an undefined one.
    /// </summary>
    public static int GetGemSkipCost(int starCount, WorkCapacityVariant variant) =>
        (variant, GetDataAtLevel(starCount)) switch
        {
            (WorkCapacityVariant.Low, var row) => row.LowGemSkipCost,
            (WorkCapacityVariant.Mid, var row) => row.MidGemSkipCost,
            (WorkCapacityVariant.High, var row) => row.HighGemSkipCost,
            (_, var row) => row.VeryLowGemSkipCost,
        };

    private int ActionCount(WorkCapacityVariant variant) =>
        variant switch
        {
            WorkCapacityVariant.VeryLow => VeryLowActionCount,
            WorkCapacityVariant.Low => LowActionCount,
            WorkCapacityVariant.Mid => MidActionCount,
            WorkCapacityVariant.High => HighActionCount,
            _ => 0,
        };
}
