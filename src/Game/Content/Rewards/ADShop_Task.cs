namespace Zuvivi.Content;

/// <summary>A task of the ad shop: so many videos for these rewards.</summary>
public sealed class ADShop_Task
{
    public string taskKey { get; init; } = "";

    public List<RewardItem> rewardItems { get; init; } = [];

    /// <summary>Collections allowed each day.</summary>
    public int limitCollectTimes { get; init; }

    /// <summary>Videos for one collection.</summary>
    public int needwatchTimes { get; init; }

    public int todayTotalCollectTimes { get; set; }

    public int todayTotalWatchADTimes { get; set; }

    public bool IsUsedUp => todayTotalCollectTimes >= limitCollectTimes;
}
