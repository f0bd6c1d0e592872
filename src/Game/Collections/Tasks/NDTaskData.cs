namespace Zuvivi.Collections;

/// <summary>A task of the collection book: reach so many points, or unlock so many items of one level.</summary>
public sealed partial class NDTaskData(ExcelRow row)
{
    public int TaskId { get; } = row["TaskId"];
    public int GroupId { get; } = row["GroupId"];

    /// <summary>A term with {0} for the count and {1} for the level.</summary>
    public string TaskDesc { get; } = row["TaskDesc"];

    public string TaskRewardsId { get; } = row["RewardsId"];
    public GameActionTypeID GoalType { get; } = row["TargetGoalType"].Enum<GameActionTypeID>();

    /// <summary>Empty for points of all chain types.</summary>
    public string TargetTypeChain { get; } = row["TargetTypeChain"];

    public int TargetLevel { get; } = row["TargetLevel"];
    public int TimesToComplete { get; } = row["TargetCount"];

    /// <summary>Computed from the book, never stored.</summary>
    public int TimesDoneSoFar { get; set; }

    /// <summary>The reward was claimed.</summary>
    public bool IsGet { get; set; }

    public bool Completed => TimesDoneSoFar >= TimesToComplete;

    public bool CanClaim => Completed && !IsGet;

    public string Text =>
        LocalizedText
            .Get(TaskDesc)
            .Replace("{0}", TimesToComplete.ToThousandthString(), StringComparison.Ordinal)
            .Replace("{1}", TargetLevel.ToThousandthString(), StringComparison.Ordinal);

    public List<GiftReward> GetRewards() => RewardsDefination.GetRewards(TaskRewardsId);

    public void SatisfyCount(int count) => TimesDoneSoFar = count;
}
