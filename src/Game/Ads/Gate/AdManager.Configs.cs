namespace Zuvivi.Ads;

// What remote values switch on: full-screen ads, and skipping a goal for videos.
public static partial class AdManager
{
    private const string FullPlacement = "default";

    /// <summary>Loads the configs that are still absent.</summary>
    public static void TryGetADConfig()
    {
        var my = My;
        my.LevelConfig ??= ReadConfig<FullADConfig_Level>("FullADConfig_Level");
        my.GardenConfig ??= ReadConfig<FullADConfig_Garden>("FullADConfig_Garden");
        my.CloseGameConfig ??= ReadConfig<FullADConfig_Garden>("FullADConfig_CloseGame");
        my.StarAD ??= ReadConfig<StarAD>("StarAD");
    }

    public static bool CheckIfShowStarAD() =>
        My.StarAD is { show: true } config && TryGetDayWatchTimes(nameof(ADTag.SkipAD)) <= config.times;

    public static int TryGetReduceStarADGem() => My.StarAD?.reducegems ?? 0;

    public static void TryShowFullAD(ADTag tag, int levelIndex = 0)
    {
        if (CheckShowFullAD(tag, levelIndex))
            PlayFullAd(tag);
    }

    public static bool CheckShowFullAD(ADTag tag, int levelIndex)
    {
        int allowed = tag switch
        {
            ADTag.CloseGame => My.CloseGameConfig?.TimesPerDay() ?? 0,
            ADTag.GardenAD => My.GardenConfig?.TimesPerDay() ?? 0,
            ADTag.LevelComplete => My.LevelConfig?.TimesPerDay(levelIndex) ?? 0,
            _ => 0,
        };
        if (allowed <= 0)
            return false;
        if (NorvikSdk.HasInterstitial(FullPlacement))
            return TryGetDayWatchTimes(tag.ToString()) < allowed;
        MyDebug.LogErrorSp("NoAD");
        return false;
    }

    /// <summary>The ad counts when it is asked for, whether or not it then shows.</summary>
    public static void PlayFullAd(ADTag tag)
    {
        NorvikSdk.ShowAd(FullPlacement);
        QVAnalyticsHelper.TrackAdEvent(tag);
        SaveAD_DateTimeAndWatchTimes(tag.ToString());
    }

    /// <summary>Without a readable value the feature stays off.</summary>
    private static T? ReadConfig<T>(string key)
        where T : class =>
        RemoteConfig.Instance.TryGetRemoteConfig(key) is { Length: > 0 } text ? RemoteValue.ReadPlain<T>(key, text) : null;
}
