namespace Zuvivi.Seasonal;

/// <summary>A theme of the merge challenge: what scores, how that is pictured, and the gem store beside it.</summary>
public sealed partial class MergeChallengeExcelConfig(ExcelRow row)
{
    public string EventID { get; } = row["EventID"];

    /// <summary>"Match", "Harvest" or "Active".</summary>
    public string Type { get; } = row["Type"];

    /// <summary>The name of the item category that scores.</summary>
    public string TargetTemplate { get; } = row["Target"];

    public string Icon_L { get; } = row["Icon_L"];

    /// <summary>Empty for a theme with one picture.</summary>
    public string Icon_R { get; } = row["Icon_R"];

    public string DesText { get; } = row["DesText"];

    public string isPlus { get; } = row["isPlus"];

    public string GroupId { get; } = row["GroupId"];

    public string RefreshCostList { get; } = row["RefreshCostList"];

    public int Type1_num { get; } = row["Type1_num"];

    public int Type2_num { get; } = row["Type2_num"];
}
