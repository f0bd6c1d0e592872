namespace Zuvivi.Ads;

/// <summary>Adverts.</summary>
[Pending]
public static partial class AdManager
{
    public static bool AdIsPlaying => false;

    [Pending] public static void TryGetADConfig() { }
    [Pending] public static void PlayAd(ADTag tag, Action? onCompleted, bool useInterval = false, string adKey = "", bool recordWatchTimes = false) { }
    [Pending] public static void PlayInterstitial(ADTag tag, Action? onCompleted, bool useInterval = false, string adKey = "", bool recordWatchTimes = false) { }
    [Pending] public static int TryGetDayWatchTimes(string key) => 0;
    [Pending] public static bool CheckIfShowStarAD() => false;
    [Pending] public static int TryGetReduceStarADGem() => 0;
    [Pending] public static void TryShowFullAD(string tag) { }

    [Pending] public static bool CanShowAD_RewardedInterstitial(ADTag tag) => false;
    [Pending] public static bool CanShowAD_Normal(ADTag tag) => false;
}
