namespace Zuvivi.Seasonal;

/// <summary>A score threshold of an activity, with its rewards.</summary>
public sealed class CommonProgressData(ExcelRow row)
{
    public int ProgressId { get; } = row["Level"];

    public int ProgressScore { get; } = row["Score"];

    public List<GiftReward> RewardList { get; } = GameUtil.GetGiftRewards(row["Rewards"]);
}
