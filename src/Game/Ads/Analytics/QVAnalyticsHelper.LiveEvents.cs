/*
 * Reports what players do in live events and seasonal activities: entering, drawing, buying,
 * collecting and scoring. Arguments go into an AnalyticsEvent inside a callback given to Send or
 * SendInfo, and fields that make sense only for certain actions are guarded with AddIf.
 * TrackKXEvent and TrackKXEventBuy also add the player's recorded progress through
 * AddUserKXEventInfo, which reads EventRecorder and EventConfigRecorder. Reward lists are
 * flattened to one text by RewardList.
 */
namespace Zuvivi.Ads;

// Live events and seasonal activities.
public static partial class QVAnalyticsHelper
{
    /// <summary>
    /// Put before event names that lack it, by a case-sensitive comparison.
    /// </summary>
    private const string LiveEventPrefix = "Event_";

    /// <summary>
    /// The only keys copied from a live event's record into an analytics event; other recorded keys
    /// are left out. The match is exact, including case.
    /// </summary>
    private static readonly string[] kxEventInfoKeyWord = ["score", "rewardAcquireMaxLevel", "playNum", "playSecond"];

    /// <summary>A milestone of the live event <paramref name="activeName"/>.</summary>
    public static void TrackKXEvent(string? eventName, string? activeName)
    {
        // A null or empty name sends nothing. The prefix is added just once: "Start" and
        // "Event_Start" both go out as "Event_Start", but "event_start" becomes
        // "Event_event_start" because case matters.
        if (!eventName.IsNullOrEmpty())
            Send(eventName.StartsWith(LiveEventPrefix, StringComparison.Ordinal) ? eventName : LiveEventPrefix + eventName, e =>
                e.Common().AddUserKXEventInfo(activeName)
            );
    }

    /// <summary>
    /// The price is a text while gem and ad are numbers, and buyEvent is left out when null or
    /// empty. The record's fields are set before the purchase fields.
    /// </summary>
    public static void TrackKXEventBuy(string? activeName, string? buyEvent, string usd, int gem, int ad) =>
        Send("Event_Buy", e =>
            e.Common()
                .AddUserKXEventInfo(activeName)
                .AddIf(!buyEvent.IsNullOrEmpty(), "buyEvent", buyEvent)
                .Add("usd", usd)
                .Add("gem", gem)
                .Add("ad", ad)
        );

    public static void Event_Enter(string e_name) => SendInfo("event_enter", e => e.Add("e_name", e_name).Common());

    /// <summary>
    /// The star level is sent without a range check, unlike the optional levels further down, where
    /// a negative number means none.
    /// </summary>
    public static void EventStarInfo(string e_name, int starLv) =>
        SendInfo("event_star_info", e => e.Add("e_name", e_name).Add("star_lv", starLv).Common());

    /// <summary>
    /// The task and the play time are sent only for "watch_ad"; for other actions the defaults are
    /// ignored. The time is rounded to whole seconds and sent as text, so 12.6 becomes "13".
    /// </summary>
    public static void EventAdInfo(string e_name, string action, string? taskId = "", float playSecond = 0) =>
        SendInfo("event_ad_info", e =>
            e.Add("e_name", e_name)
                .Add("action", action)
                .AddIf(action == "watch_ad", "task_id", taskId)
                .AddIf(action == "watch_ad", "play_second", $"{playSecond:f0}")
                .Common()
        );

    /// <summary>
    /// The default of -1 stands for no level. Level 0 is valid and is sent, but only with the
    /// action "collected".
    /// </summary>
    public static void EventBPInfo(string e_name, string action, int collectedLv = -1) =>
        SendInfo("event_bp_info", e =>
            e.Add("e_name", e_name)
                .Add("action", action)
                .AddIf(action == "collected" && collectedLv >= 0, "collected_lv", collectedLv)
                .Common()
        );

    public static void OpenEventCoinPanel(string eventName) => SendInfo("EventCoin_openPanel", e => e.Add("eventName", eventName).Common());

    /// <summary>
    /// The cost is sent when the draw is reported; what came out of it goes in a separate event,
    /// EventCoin_drawResult.
    /// </summary>
    public static void EventCoinDraw(string eventName, string type, int cost) =>
        SendInfo("EventCoin_draw", e => e.Add("eventName", eventName).Add("type", type).Add("cost", cost).Common());

    public static void EventCoinDrawResult(string eventName, IEnumerable<GiftReward> rewards) =>
        SendInfo("EventCoin_drawResult", e => e.Add("eventName", eventName).Add("rewards", RewardList(rewards)).Common());

    public static void DiscoveryEventOpen(string eventName) =>
        SendInfo("DiscoveryEvent_openPanel", e => e.Add("eventName", eventName).Common());

    public static void DiscoveryEventFindNewItem(string eventName, string itemName) =>
        SendInfo("DiscoveryEvent_findNewItem", e => e.Add("eventName", eventName).Add("itemName", itemName).Common());

    public static void DiscoveryEventCollectReward(string eventName, string itemName) =>
        SendInfo("DiscoveryEvent_collectReward", e => e.Add("eventName", eventName).Add("itemName", itemName).Common());

    /// <summary>
    /// Each level belongs to one action: "reach" can send reach_lv and "collected" can send
    /// collected_lv. A level passed with the wrong action, or a negative one, is dropped without
    /// notice.
    /// </summary>
    public static void FridayActiveInfo(string action, int reachLv = -1, int collectedLv = -1) =>
        SendInfo("friday_active_info", e =>
            e.Add("action", action)
                .AddIf(action == "reach" && reachLv >= 0, "reach_lv", reachLv)
                .AddIf(action == "collected" && collectedLv >= 0, "collected_lv", collectedLv)
                .Common()
        );

    public static void MergeChallenge_ClickBeginButton(string eventID) =>
        SendInfo("MergeChallenge_clickBeginBtn", e => e.Add("eventID", eventID).Common());

    /// <summary>
    /// Phase, VIP flag and event id together tell one reward from another, as the event has no
    /// field for the reward's content.
    /// </summary>
    public static void MergeChallenge_ReceivedReward(int phase, bool isVIPReward, string eventID) =>
        SendInfo("MergeChallenge_reward", e => e.Add("phase", phase).Add("isVIPReward", isVIPReward).Add("eventID", eventID).Common());

    public static void MergeChallenge_ShowIcon(string eventID) =>
        SendInfo("MergeChallenge_showIcon", e => e.Add("eventID", eventID).Common());

    public static void MergeChallenge_ShowCompletePanel(string eventID) =>
        SendInfo("MergeChallenge_showCompletePanel", e => e.Add("eventID", eventID).Common());

    /// <summary>
    /// The key FromCompletePanel starts with a capital, unlike the parameter. Keys are plain text
    /// here, so renaming the parameter does not change what is sent.
    /// </summary>
    public static void MergeChallenge_BuyBattlePass(bool fromCompletePanel, string eventID) =>
        SendInfo("MergeChallenge_buyBattlePass", e => e.Add("FromCompletePanel", fromCompletePanel).Add("eventID", eventID).Common());

    public static void ScoresActivity_UnLockFog(string fogId, int scores) =>
        SendInfo("ScoresActivity_UnlockFog", e => e.Add("fogId", fogId).Add("scores", scores).Common());

    /// <summary>
    /// The event name starts with "ScoresActivity", not with "ScoreActivity" as the method does,
    /// which matters when searching for it.
    /// </summary>
    public static void ScoreActivity_ScoresOneDay(string scoreType, int scoresOneDay, int curScores) =>
        SendInfo("ScoresActivity_ScoresOneDay", e =>
            e.Add("scoreType", scoreType).Add("scoresOneDay", scoresOneDay).Add("curScores", curScores).Common()
        );

    public static void MysteryBox(
        string action,
        string? drawType = null,
        string? actionSource = null,
        int ticketAmount = 0,
        IReadOnlyCollection<string>? drawResult = null
    )
    {
        // Both ticket actions share the source and amount fields, so the test is made once and
        // used for both.
        bool isTicket = action is "gain_ticket" or "use_ticket";
        // Fields are tied to the action: "draw" may carry draw_type, the ticket actions may carry
        // source and a positive amount, and "draw_result" may carry the results joined by dashes,
        // such as "a-b". The join runs for every action, because arguments are evaluated before
        // AddIf is called, so a null drawResult is replaced by an empty list to keep string.Join
        // from throwing.
        SendInfo("mystery_box", e =>
            e.Add("action", action)
                .AddIf(action == "draw" && !drawType.IsNullOrEmpty(), "draw_type", drawType)
                .AddIf(isTicket && !actionSource.IsNullOrEmpty(), "action_source", actionSource)
                .AddIf(isTicket && ticketAmount > 0, "ticket_amount", ticketAmount)
                .AddIf(action == "draw_result" && drawResult is { Count: > 0 }, "draw_result", string.Join('-', drawResult ?? []))
                .Common()
        );
    }

    /// <summary>
    /// Score, progress and day are passed through as given, and the day is the caller's number, not
    /// one worked out here.
    /// </summary>
    public static void TrackHalloweenTask(string source, string taskId, int curScore, int progress, int day) =>
        Send("halloween_task", e =>
            e.Add("source", source).Add("taskId", taskId).Add("curScore", curScore).Add("progress", progress).Add("day", day)
        );

    public static void TrackHalloweenActivity(string source, int amount, string from) =>
        Send("halloween_activity", e => e.Add("source", source).Add("amount", amount).Add("from", from));

    /// <summary>The live event's name and, if it has a record, how far the player is in it.</summary>
    private static AnalyticsEvent AddUserKXEventInfo(this AnalyticsEvent e, string? activeName)
    {
        // Without a name there is no record to look up, so the event is handed back unchanged and
        // the call chain can go on.
        if (activeName.IsNullOrEmpty())
            return e;
        // The name is set before the record is looked for, so an event without a record still says
        // which live event it belongs to.
        e.Set("activeName", activeName);
        // Stops before GetDict and the player tag when the recorder does not list this name.
        if (!EventRecorder.GetAllEventName().Contains(activeName))
            return e;
        foreach (var (key, value) in EventRecorder.GetDict(activeName))
        {
            // Filters the record down to the known keywords, so a new key in the record is not
            // reported until it is added to the list.
            if (kxEventInfoKeyWord.Contains(key))
                e.Set(key, value);
        }
        // The tag is reached only for a recorded live event. It is fetched without the event's
        // name, so it does not depend on activeName.
        return e.Set("PlayerTag", EventConfigRecorder.GetPlayerEventTag());
    }

    /// <summary>
    /// Each reward ends with a semicolon and a space, the last one included: gold 5 and gem 2 give
    /// "gold,5; gem,2; ". An empty list gives an empty text.
    /// </summary>
    private static string RewardList(IEnumerable<GiftReward> rewards) =>
        string.Concat(rewards.Select(reward => $"{reward.name},{reward.num}; "));
}
