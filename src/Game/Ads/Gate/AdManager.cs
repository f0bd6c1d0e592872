namespace Zuvivi.Ads;

/// <summary>The single entry point through which every feature plays a rewarded video (a "show").</summary>
public static partial class AdManager
{
    private const int EnergyOffersPerDay = 9;
    private const int EnergyHardLimit = 10;
    private const int RewardedPlacement = 1;

    /// <summary>A show has been asked for, and its end hasn't been reported yet.</summary>
    public static bool AdIsPlaying => My.Current is { IsOver: false };

    private static State My => Session.Of<State>();

    public static bool HasRewardAd() => !AdIsPlaying && NorvikSdk.HasRewardAd();

    public static bool CanShowAD_Normal(ADTag tag) => HasRewardAd() && JustifyCanWatchADNow_BySpecialCondition(tag);

    public static bool CanShowAD_RewardedInterstitial(ADTag tag) => CanShowAD_Normal(tag);

    public static bool JustifyCanWatchADNow_BySpecialCondition(ADTag tag) =>
        tag != ADTag.Energy || TryGetDayWatchTimes(nameof(ADTag.Energy)) < EnergyOffersPerDay;

    /// <summary>Plays a show. A request while another show runs is refused.</summary>
    /// <param name="onCompleted">Grants the reward. Runs once, only for a video seen to its end, and all that it saves is one transaction.</param>
    /// <param name="useInterval">Stores the time of the watch once more.</param>
    /// <param name="adKey">The name of the watch records; empty for the tag's name.</param>
    public static void PlayAd(ADTag tag, Action? onCompleted, bool useInterval = false, string? adKey = "")
    {
        string key = string.IsNullOrEmpty(adKey) ? tag.ToString() : adKey;
        if (AdIsPlaying || tag == ADTag.Energy && TryGetDayWatchTimes(key) > EnergyHardLimit)
            return;
        if (!CanShowAD_Normal(tag))
        {
            ShowNoAdTip();
            return;
        }
        QVAnalyticsHelper.TrackAdEvent(tag);
        var my = My;
        if (my.Current is { } last)
            NorvikSdkListener.OnAdEvent -= last.OnAdEvent;
        my.Current = new Request(tag, key, useInterval, onCompleted);
        NorvikSdkListener.OnAdEvent += my.Current.OnAdEvent;
        NorvikSdk.ShowRewardAd(tag.ToString(), RewardedPlacement);
    }

    public static void PlayInterstitial(ADTag tag, Action? onCompleted, bool useInterval = false, string? adKey = "") =>
        PlayAd(tag, onCompleted, useInterval, adKey);

    public static void ShowNoAdTip() => Toast.ShowTip("Script/RV_NoAd", InfoTextColorID.Red, TextTypeID.LocKey);

    public static void AddNumADWatch(int placementId)
    {
        if (placementId != 0)
            InnerMetrics.NumAdsWatched++;
        else
            InnerMetrics.NumInterstitialWatched++;
    }

    public static void OnPlayAdRewardEvent(NorvikSdk.AdEventType type, int placementId)
    {
        AddNumADWatch(placementId);
        UserDayAction.OnPlayAd(placementId);
        GameActionHandler.RegisterAction_DailyTask(GameActionTypeID.WatchAD, null, 1);
    }

    private sealed class Request(ADTag tag, string key, bool useInterval, Action? onCompleted)
    {
        public bool IsOver { get; private set; }

        public void OnAdEvent(NorvikSdk.AdEventType type, int placementId, string tagText, int kind)
        {
            QVAnalyticsHelper.TrackSimpleEvent(tag.ToString(), type.ToString());
            if (IsOver || type is not (NorvikSdk.AdEventType.RewardAdShowFinished or NorvikSdk.AdEventType.RewardAdShowFailed))
                return;
            IsOver = true;
            if (type == NorvikSdk.AdEventType.RewardAdShowFailed)
                return;
            using var save = QVSaveLoad.Together();
            SaveAD_DateTimeAndWatchTimes(key);
            if (useInterval)
                SaveAD_DateTime(key);
            onCompleted?.Invoke();
            OnPlayAdRewardEvent(type, placementId);
            // The show is counted for good, so its reward must not wait for the next autosave.
            Game.AutoSaveIfInLevel();
            Preferences.Save();
        }
    }

    private sealed class State
    {
        public readonly Dictionary<string, WatchRecord> Records = new(StringComparer.Ordinal);
        public Request? Current;
        public FullADConfig_Level? LevelConfig;
        public FullADConfig_Garden? GardenConfig;
        public FullADConfig_Garden? CloseGameConfig;
        public StarAD? StarAD;
        public DateTime? LastGiftPack;
    }
}
