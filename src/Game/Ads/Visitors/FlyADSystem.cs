namespace Zuvivi.Ads;

/// <summary>Decides when the wind may bring a kite, and counts each area's kites of the day.</summary>
public sealed class FlyADSystem : SingletonClass<FlyADSystem>
{
    private const int SecondsApart = 80;
    private const string Garden = "Garden";
    private const string Event = "Event";
    private const string NormalLevelKey = "FlyADData_WatchDataInNormalLevel";

    public FlyADData? flyADData_InGarden { get; private set; }

    public FlyADData? flyADData_InEvent { get; private set; }

    public FlyADData? flyADData_InNormalLevel { get; private set; }

    /// <summary>When the last one flew, by <see cref="Since.Now"/>.</summary>
    public DateTime lastFlyDateTime { get; set; }

    /// <summary>The configuration of the area where the player is.</summary>
    public FlyADData? CurrentData =>
        Game.InAHomeArea ? flyADData_InGarden
        : Game.InAnEventArea ? flyADData_InEvent
        : flyADData_InNormalLevel;

    public static AdManager.ADTag CurrentTag =>
        Game.InAHomeArea ? AdManager.ADTag.FlyAD_Garden
        : Game.InAnEventArea ? AdManager.ADTag.FlyAD_Event
        : AdManager.ADTag.FlyAD_Level;

    /// <summary>Today's shows for kites in the area where the player is.</summary>
    public static int TodayWatchCount =>
        Game.InAHomeArea ? TodayIn(Garden)
        : Game.InAnEventArea ? TodayIn(Event)
        : TodayInNormalLevels();

    public static void RefreshGardenData() => Instance.flyADData_InGarden = RemoteConfig.Instance.TryGetFlyADReward_InGarden();

    public static void RefreshEventData() => Instance.flyADData_InEvent = RemoteConfig.Instance.TryGetFlyADReward_InEvent();

    public static void RefreshNormalLevelData() =>
        Instance.flyADData_InNormalLevel = RemoteConfig.Instance.TryGetFlyADReward_InNormalLevel();

    public static void OnWatchGardenADCB() => CountIn(Garden);

    public static void OnWatchEventLevelADCB() => CountIn(Event);

    public static void OnWatchNormalLevelADCB()
    {
        if (Game.CurrentLevel?.Data is null)
            return;
        Preferences.SetText(NormalLevelKey, FormattableString.Invariant($"{TodayInNormalLevels() + 1}|{TicksText.Of(TimeUtils.UtcNow)}"));
        Preferences.Save();
    }

    public bool CanShowFlyADNow()
    {
        if (
            Since.IsInDoubt
            || Since.Elapsed(lastFlyDateTime).TotalSeconds <= SecondsApart
            || !AdManager.CanShowAD_Normal(AdManager.ADTag.Default)
        )
            return false;
        return (Game.InLevelOrHome || Game.InAnEventArea)
            && CurrentData is { } data
            && TodayWatchCount is var count
            && (count == 0 || count < data.limitCountOneDay);
    }

    private static int TodayIn(string area) =>
        IsToday(Preferences.GetText("FlyADData_LastRefreshDateTimeIn" + area))
            ? Preferences.GetInt("FlyADData_TodayWatchCountIn" + area)
            : 0;

    private static int TodayInNormalLevels() =>
        Preferences.GetText(NormalLevelKey).Split('|') is [var text, var ticks] && IsToday(ticks) && int.TryParse(text, out int count)
            ? count
            : 0;

    private static bool IsToday(string ticks) => TicksText.Read(ticks) is { } time && !Since.IsNewDay(time);

    private static void CountIn(string area)
    {
        Preferences.SetInt("FlyADData_TodayWatchCountIn" + area, TodayIn(area) + 1);
        Preferences.SetText("FlyADData_LastRefreshDateTimeIn" + area, TicksText.Of(TimeUtils.UtcNow));
        Preferences.Save();
    }

    /// <summary>What the offer gives in one area.</summary>
    public sealed class FlyADData
    {
        public int intervalSecond { get; init; }

        public int limitCountOneDay { get; init; }

        public List<List<RewardItem>> rewardItemsList { get; init; } = [];
    }
}
