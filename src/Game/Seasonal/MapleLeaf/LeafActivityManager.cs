using System.Text.Json;

namespace Zuvivi.Seasonal;

/// <summary>The maple-leaf activity: whether it is open for the player, and which season runs.</summary>
public sealed partial class LeafActivityManager : SingletonClass<LeafActivityManager>
{
    public const string TargetObjectType = "MapleObj_Root";
    public const string Chest5LvType = "MapleChest_5";
    public const string CUR_ACTIVITY_TYPE = "CurActType";
    public const string LAST_ACTIVITY_TYPE = "LstActType";
    public const string IntroductionKey = "MUP_B";
    private const string EndOwedKey = "MapleEnd_Owed";
    public const int zuviviPowerLimit = 20;

    private const long LongestCountdown = 88_888_888;

    // A float would be too coarse to take one frame off three months.
    private double activityRemainsSeconds = -1;
    private LeafActivityTimeData? timeConfig;
    private LeafActivityType curType = LeafActivityType.Undefine;
    private ActivityTimeData? curTimeData;
    private bool activityRemoteOpened;
    private LeafActivityTicker? ticker;

    public static DateTime Now => TimeUtils.LocalNow;

    public static long NowSecond => Tools.ConvertDateTimeToSecond4(Now);

    /// <summary>Keeps the introduction and the end panel from opening by themselves. For tests and scenes.</summary>
    public bool ArePanelsSilenced { get; set; }

    public LeafActivityType CurActivityType => curType == LeafActivityType.Undefine ? LeafActivityType.NONE : curType;

    public ActivityTimeData? GetCurActivityTimeData => curTimeData ?? timeConfig?.Find(NowSecond);

    /// <summary>The season whose buildings give leaves. A building may be finished before the date is confirmed, and gives them all the same.</summary>
    public LeafActivityType SeasonForBuildings =>
        CurActivityType != LeafActivityType.NONE ? CurActivityType
        : CheckActivityOpened() ? GetCurActivityTimeData?.type ?? LeafActivityType.NONE
        : LeafActivityType.NONE;

    public static LeafActivityType GetCurActivityType() => ReadSeason(CUR_ACTIVITY_TYPE);

    public static LeafActivityType GetLastActivityType() => ReadSeason(LAST_ACTIVITY_TYPE);

    public static void UpdateCurActivityType(LeafActivityType type) => Preferences.SetInt(CUR_ACTIVITY_TYPE, (int)type);

    public static void UpdateLastActivityType(LeafActivityType type) => Preferences.SetInt(LAST_ACTIVITY_TYPE, (int)type);

    public static int[] GetHomeDataBeforeEnterLevel() => LocalDB.GetHomeDataBeforeEnterLevel();

    public void LoadLocalConfigData()
    {
        if (!ticker.Exists())
            ticker = new SceneObject(nameof(LeafActivityManager)) { StaysOnSceneChange = true }.Add<LeafActivityTicker>();
        timeConfig = LeafActivityTimeData.GetData();
        LeafChestConfig.LoadLeafChestConfig();
        MergeChallengeManager.Instance.InitActivitySeasonType();
    }

    /// <summary>Reads the remote switch. The last entry decides; a value that is no object changes nothing.</summary>
    public void RequestConfig()
    {
        string text = RemoteConfig.Instance.TryGetRemoteConfig(RemoteConfig.ScoresActivity);
        foreach (var entry in ReadEntries(text))
            if (!bool.TryParse(entry.ToString(), out activityRemoteOpened))
                Session.Log.Warning($"parse leaf_activity remote config data error, json str::: {entry}     config== {text}");
    }

    /// <summary>Finds the season that runs. While the date is in doubt none begins or ends.</summary>
    public LeafActivityType UpdateActivityType()
    {
        if (Since.IsInDoubt)
            return curType;
        var before = curType;
        (curType, curTimeData) = (LeafActivityType.NONE, null);
        if (CheckActivityOpened() && timeConfig is not null)
        {
            curTimeData = timeConfig.Find(NowSecond);
            curType = curTimeData?.type ?? LeafActivityType.NONE;
            ResetCountdown();
            RecordSeason();
        }
        CommonUISystem.Instance?.mainPanel.OrNone()?.MapleLeafBtn.CheckStatus();
        if (curType != before)
            ShowNewSeason();
        return curType;
    }

    /// <summary>The current window, whether or not the activity is open; its season is NONE when there is none.</summary>
    public ActivityTimeData GetCurrentSeasonType() => timeConfig?.Find(NowSecond) ?? new ActivityTimeData();

    public long ActivityTimeLeftSecond() => GetCurActivityTimeData is { } window ? window.EndSecTime - NowSecond : 0;

    public bool IsActivityNow() => !IsFinishAllFogMap() && CurActivityType != LeafActivityType.NONE;

    public bool CheckActivityOpened() =>
        activityRemoteOpened
        && Game.Instance is not null
        && (Game.InAHomeArea ? DrawnObject.TotalZuviviPower : GetHomeDataBeforeEnterLevel()[0]) >= zuviviPowerLimit
        && !UI_TutorManager.Instance.IsTutoring()
        && LevelDataManager.IsFirstLevelWon;

    /// <summary>No area of the season land is left. In a level there never is one, so ask at home.</summary>
    public bool IsFinishAllFogMap() => FogMap.GetLeafActivityCurFirstFogGroupID() == FogGroupID.NONE;

    /// <summary>The player hasn't seen yet that the last season is over.</summary>
    internal bool IsEndDue => !ArePanelsSilenced && MyEasySave.Load(EndOwedKey, false);

    internal static void ShowEnd() => UIManager.Instance?.OpenUIPanel(UIPanel_MapleLeaf_EventEnd.Template);

    internal static void RememberEnd() => MyEasySave.Save(EndOwedKey, false);

    internal void CountDown(float seconds)
    {
        if (activityRemainsSeconds <= -1)
            return;
        activityRemainsSeconds -= seconds;
        if (activityRemainsSeconds < 0 && curTimeData is not null && curType > LeafActivityType.NONE)
            UpdateActivityType();
    }

    /// <summary>Finds the season when a level has loaded first, and picks up another that began during play or with a corrected date, or that a lesson had closed.</summary>
    internal void BringUpToDate()
    {
        if (
            Game.GameState == GameStateID.InLevel
            && (
                curType == LeafActivityType.Undefine
                || Game.InAHomeArea && CheckActivityOpened() && timeConfig?.Find(NowSecond) is { } window && window.type != curType
            )
        )
            UpdateActivityType();
    }

    internal void ResetCountdown()
    {
        if (curTimeData is not null)
            activityRemainsSeconds = Math.Clamp(curTimeData.EndSecTime - NowSecond, 0, LongestCountdown);
    }

    private static LeafActivityType ReadSeason(string key) =>
        (LeafActivityType)Math.Clamp(Preferences.GetInt(key), 0, (int)LeafActivityType.MaxActivityId);

    private static List<JsonElement> ReadEntries(string text)
    {
        try
        {
            return text.Length == 0 ? [] : [.. (JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text) ?? []).Values];
        }
        catch (JsonException e)
        {
            RemoteValue.ReportIgnored(RemoteConfig.ScoresActivity, e.Message);
            return [];
        }
    }

    private static void ShowNewSeason()
    {
        MergeChallengeManager.Instance.InitActivitySeasonType();
        if (!Game.InAHomeArea)
            return;
        LeafTreeKeeper.Instance?.CheckTreeRewardStatus();
        // The first area's sign shows only while the activity is open.
        GoalManager.UpdateAllLeafFogGoalState();
    }

    private void RecordSeason()
    {
        var recorded = GetCurActivityType();
        if (curType == recorded)
            return;
        if (recorded != LeafActivityType.NONE)
            UpdateLastActivityType(recorded);
        UpdateCurActivityType(curType);
        // Also when one season follows another directly, as it does for all who aren't playing at midnight.
        Preferences.SetInt(IntroductionKey, 0);
        MyEasySave.Save(EndOwedKey, curType == LeafActivityType.NONE);
    }
}
