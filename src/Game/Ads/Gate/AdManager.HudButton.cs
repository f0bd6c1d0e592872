namespace Zuvivi.Ads;

// The HUD's old ad button is retired: it queries this, and so never shows.
public static partial class AdManager
{
    public static bool Ready() => false;

    public static bool MeetsCriteriaForShowingAd() => false;

    public static void TryShowRewardedAd(string? rewardTemplate, string? secondRewardTemplate = null) { }
}
