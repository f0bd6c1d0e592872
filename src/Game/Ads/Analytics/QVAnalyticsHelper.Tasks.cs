/*
 * Reports goals, daily quests and tasks, alarms, login rewards, the battle pass, its weekly vault
 * and the season puzzle. The action text decides which optional fields go along, and the -1
 * default for a level means that there is none. Both vault refresh events are filled by
 * AddRefresh, so they have the same fields and differ only in name.
 */
namespace Zuvivi.Ads;

// Goals, daily tasks, calendars and the battle pass.
public static partial class QVAnalyticsHelper
{
    public static void StarTaskInfo(string action, string goalID) =>
        SendInfo("star_task_info", e => e.Add("action", action).Add("goal_id", goalID).Common());

    /// <summary>
    /// quest_id is sent even when there is no quest, as an empty text, so the event has the same
    /// fields for each action.
    /// </summary>
    public static void DailyQuestInfo(string action, string? questId = null) =>
        SendInfo("daily_quest_info", e => e.Add("action", action).Add("quest_id", questId ?? "").Common());

    /// <summary>
    /// The fields shrink with the action: "show_icon" sends only the action, "receive_final" adds
    /// the id, and other actions send the id and the received count.
    /// </summary>
    public static void DailyTask(string action, string id = "", int count = 0) =>
        SendInfo("daily_task", e =>
            e.Add("action", action)
                .AddIf(action != "show_icon", "id", id)
                .AddIf(action is not ("show_icon" or "receive_final"), "received_count", count)
                .Common()
        );

    public static void NewDiscoveryTask(string taskId, string groupId) =>
        SendInfo("n_d_task", e => e.Add("task_id", taskId).Add("group_id", groupId).Common());

    /// <summary>The index is the id of the board item that carries the alarm.</summary>
    public static void SendAlarmFunnelEvent(string type, string alarmId, ulong alarmIndex) =>
        Send("alarm_funnel", e => e.Add("type", type).Add("alarm_id", alarmId).Add("alarm_index", alarmIndex).Common());

    /// <summary>
    /// The day is sent as the caller counts it; nothing here fixes whether counting starts at 0 or
    /// 1.
    /// </summary>
    public static void Login_Retroactive(int day) => SendInfo("LoginReward_Retroactive", e => e.Add("RetroactiveDay", day).Common());

    public static void NormalBPInfo(string action, string? collectedType = null, int collectedLv = -1)
    {
        // Type and level are sent together or not at all. "collected" with level 0 and a type
        // passes, while a missing type or the default -1 drops both fields.
        bool isCollected = action == "collected" && collectedLv >= 0 && !collectedType.IsNullOrEmpty();
        SendInfo("normal_bp_info", e =>
            e.Add("action", action)
                .AddIf(isCollected, "collected_type", collectedType)
                .AddIf(isCollected, "collected_lv", collectedLv)
                .Common()
        );
    }

    /// <summary>
    /// The level is sent under the key "label".
    /// </summary>
    public static void BattlePassEvent_skipLevel(int level) =>
        Send("battlepass_skip_level", e => e.Add("label", level).Common(), "[BattlePassEvent_skipLevel] TrackEvent error!");

    /// <summary>
    /// One trade is one event: the currency with its amount, the item given and the item received,
    /// under the vault's save id.
    /// </summary>
    public static void BPWeeklyVault_Trade(string saveID, string currenciesType, int currenciesNum, string usedItem, string getItem) =>
        SendInfo("BPWeeklyVault_Trade", e =>
            e.Add("saveID", saveID)
                .Add("currenciesType", currenciesType)
                .Add("currenciesNum", currenciesNum)
                .Add("usedItem", usedItem)
                .Add("getItem", getItem)
                .Common()
        );

    /// <summary>
    /// A change to AddRefresh changes this event and BPWeeklyVault_Refresh alike.
    /// </summary>
    public static void BPWeeklyVault_RefreshVault(bool isAutoRefresh, string refreshResult, bool isWatchAD, int costGem) =>
        SendInfo("BPWeeklyVault_RefreshVault", e => e.AddRefresh(isAutoRefresh, refreshResult, isWatchAD, costGem));

    /// <summary>Despite its name, this is the daily quest's request.</summary>
    public static void BPWeeklyVault_Refresh(bool isAutoRefresh, string refreshResult, bool isWatchAD, int costGem) =>
        SendInfo("BPWeeklyVault_Refresh", e => e.AddRefresh(isAutoRefresh, refreshResult, isWatchAD, costGem));

    public static void SeasonPuzzle(string action, string id = "", IEnumerable<GiftReward>? gifts = null) => SendInfo("season_puzzle", e =>
        {
            // The action is added first and on its own, because it is the one field that
            // "open_panel" shares with the other actions.
            e.Add("action", action);
            // Opening the panel sends neither id nor rewards, even if they are passed. Otherwise
            // an empty id is left out and null gifts add nothing; index 0 gives reward_name_0 and
            // reward_num_0, which belong together.
            if (action != "open_panel")
                e.AddIf(id != "", "id", id)
                    .AddEach(gifts, (gift, i) => e.Add($"reward_name_{i}", gift.name).Add($"reward_num_{i}", gift.num));
            e.Common();
        });

    /// <summary>
    /// Ends with Common() and returns nothing, so it has to be the last call in a chain; add
    /// further fields before it or inside it.
    /// </summary>
    private static void AddRefresh(this AnalyticsEvent e, bool isAutoRefresh, string refreshResult, bool isWatchAD, int costGem) =>
        e.Add("isAutoRefresh", isAutoRefresh)
            .Add("refreshResult", refreshResult)
            .Add("isWatchAD", isWatchAD)
            .Add("costGem", costGem)
            .Common();
}
