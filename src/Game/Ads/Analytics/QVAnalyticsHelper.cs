using System.Runtime.CompilerServices;
using System.Text;

namespace Zuvivi.Ads;

/// <summary>
/// Sends the game's analytics events to the publisher's services, which keep at most a local log of them. No operation
/// throws: an event that can't be built is reported once and not sent.
/// </summary>
public static partial class QVAnalyticsHelper
{
    private const string OnlyOncePrefix = "OnlyOnceT.";

    /// <summary>What happened to an offer; events carry the name.</summary>
    public enum ActionType
    {
        ButtonShow,
        Show,
        Open,
        AutoOpen,
        Create,
        Buy,
        PanelShow,
        ClaimReward,
    }

    private static State My => Session.Of<State>();

    private static string PlayerGuid
    {
        get
        {
            if (!RestoreUtils.firestoreID.IsNullOrEmpty())
                return RestoreUtils.firestoreID;
            GameUtil.GetUserUid(out string uid);
            return uid;
        }
    }

    private static string RoleId =>
        RestoreUtils.firestoreID.IsNullOrEmpty() ? QVNakamaFriendService.Instance.GetMyUserModel()?.Id ?? "" : RestoreUtils.firestoreID;

    private static int Gems => Currencies.GetCurrencyAmount(CurrencyID.Premium);

    private static int UnlockedLevels => LevelManager.Instance?.TryGetUnLockMaxLevel() ?? 0;

    /// <summary>Sends an event with exactly these keys.</summary>
    public static void Sdk_TrackEvent(string? name, Dictionary<string, string>? data) => Send(name, e => e.AddAll(data));

    /// <summary>The wire text: "key,value," for each entry, with minus signs for the commas of a value.</summary>
    public static string ConvertKeyValueData(Dictionary<string, string>? data)
    {
        var text = new StringBuilder();
        foreach (var (key, value) in data ?? [])
            text.Append(key).Append(',').Append(value.Replace(',', '-')).Append(',');
        return text.ToString();
    }

    /// <summary>Sets the fields that describe the player, as far as they can be read yet.</summary>
    public static void AddCommonFields(Dictionary<string, string>? data)
    {
        if (data is null)
            return;
        data["guid"] = PlayerGuid;
        try
        {
            var (power, stars, gems) = (DrawnObject.GetCampZuviviPower(), LevelDataManager.TotalStarsEarned, Gems);
            data["d_powers"] = AnalyticsEvent.Text(power);
            data["total_stars"] = AnalyticsEvent.Text(stars);
            data["total_gems"] = AnalyticsEvent.Text(gems);
            if (LevelDataManager.LevelData.ContainsKey(Level.LevelHomeID))
            {
                data["home_healland"] = AnalyticsEvent.Text(Level.TryGetCampHealLand());
                data["unlock_levels"] = AnalyticsEvent.Text(UnlockedLevels);
            }
            data["cur_scene"] = Game.CurrentLevelID;
        }
        catch (Exception)
        {
            // Events of the start-up come before the game's data is loaded; they go out with the fields that are set.
        }
    }

    /// <summary>An event without the common fields.</summary>
    public static void ia_analysis_action(string name, Dictionary<string, string>? add = null) => Send(name, e => e.AddAll(add));

    public static void common_analysis(string name) => Send(name, e => e.Add("roleId", RoleId));

    public static void game_analysis_action(string name) =>
        Send(name, e => e.Add("gem", Gems).Add("homeScore", Level.TryGetCampHighScore()));

    public static void CustomSendEvent(string name, Dictionary<string, string>? add = null) => Send(name, e => e.AddAll(add).Common());

    public static void SendCustomEvent(string name, Dictionary<string, string>? addMap = null) => CustomSendEvent(name, addMap);

    public static void AdjustEventTrack(string name) => Send(name, e => e.Common());

    public static void ExceptionEventTrack(string name, Exception exception, string source) =>
        Send(name, e => e.AddIf(exception.Message.Length > 0, "exception", exception.Message).Add("source", source).Common());

    /// <summary>An event whose texts are numbered.</summary>
    public static void TrackSimpleEvent(string? name, params string?[] descs) =>
        Send(name, e => e.AddEach(descs, (text, i) => e.Add($"desc_{i:D2}", text.IsNullOrEmpty() ? "null or empty" : text)).Common());

    /// <summary>Sends the event once for each computer and save key.</summary>
    public static void TrackSimpleEventOnlyOnce(string name, string saveKey, params string?[] descs)
    {
        if (Preferences.GetInt(OnlyOncePrefix + saveKey) >= 1)
            return;
        Preferences.SetInt(OnlyOncePrefix + saveKey, 1);
        TrackSimpleEvent(name, descs);
    }

    /// <summary>The common fields alone, and not for listed testers.</summary>
    public static void TrackSimpleEventSp(string name) => SendInfo(name, e => e.Common());

    /// <summary>Builds an event and sends it. The failure text defaults to the operation's name and " error!".</summary>
    private static void Send(string? name, Action<AnalyticsEvent> build, string? failure = null, [CallerMemberName] string operation = "")
    {
        if (name.IsNullOrEmpty())
            return;
        try
        {
            var built = new AnalyticsEvent();
            build(built);
            NorvikSdk.TrackEvent(name.Trim(), ConvertKeyValueData(built.Data));
        }
        catch (Exception error)
        {
            Report(error, failure ?? operation + " error!");
        }
    }

    /// <summary>An info event: listed testers don't send it.</summary>
    private static void SendInfo(string? name, Action<AnalyticsEvent> build, [CallerMemberName] string operation = "")
    {
        if (!GameUtil.IsTestUser())
            Send(name, build, operation: operation);
    }

    // An error report is an event itself, so reporting each text once also ends the recursion when sending fails.
    private static void Report(Exception error, string message)
    {
        if (My.Reported.Add(message))
            MyDebug.LogErrorSp(error, message);
    }

    private sealed class State
    {
        public readonly HashSet<string> Reported = [];
        public bool anonymous_state;
    }
}
