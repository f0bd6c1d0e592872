namespace Zuvivi.Ads;

/// <summary>The flying offer that gives rewards for a video.</summary>
[Pending]
public sealed partial class FlyADSystem : SingletonClass<FlyADSystem>
{
    /// <summary>When the last one flew, in server time.</summary>
    public DateTime lastFlyDateTime { get; set; }

    [Pending] public bool CanShowFlyADNow() => false;
    [Pending] public static void RefreshGardenData() { }
    [Pending] public static void RefreshEventData() { }
    [Pending] public static void RefreshNormalLevelData() { }

    /// <summary>What the offer gives in one area.</summary>
    public sealed class FlyADData
    {
        public int intervalSecond { get; init; }

        public int limitCountOneDay { get; init; }

        public List<List<RewardItem>> rewardItemsList { get; init; } = [];
    }
}
