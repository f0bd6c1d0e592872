namespace Zuvivi.Ads;

public static partial class AdManager
{
    [Pending] public static bool MeetsCriteriaForShowingAd() => false;
    [Pending] public static void TryShowRewardedAd(string? rewardTemplate) { }
}
