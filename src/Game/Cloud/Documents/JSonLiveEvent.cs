using System.Globalization;

namespace Zuvivi.Cloud;

/// <summary>A live event, in the play data of older cloud copies.</summary>
public sealed class JSonLiveEvent
{
    public string id = "";
    public int progress;
    public bool is_started;
    public string? cacha_time;
    public string? end_time;
    public bool is_Teaser;
    public bool is_started_shown;
    public string name = "";
    public string[]? rewards;
    public int[]? reward_progress;
    public bool is_sell;
    public bool is_offer;
    public string atlas = "";
    public string icon = "";
    public int[]? rewardCounts;
    public bool has_Buy_EventPack;
    public bool has_Buy_BubblePack;
    public bool has_Give_GoalReward;
    public int watchAD_Count;
    public Dictionary<string, int> again_adtimes = [];
    public bool rank_reward;
    public string? event_type;
    public string? leader_board;

    public static JSonLiveEvent From(SaveData_Event record) =>
        new()
        {
            id = record.m_eventId,
            progress = record.m_eventProgress,
            is_started = record.m_hasUserStartedEvent,
            cacha_time = record.m_timeOfLastFreeGacha.ToString(CultureInfo.InvariantCulture),
            end_time = record.m_timeOfEventEnd.ToString(CultureInfo.InvariantCulture),
            is_Teaser = record.m_hasTeaserBeenShown,
            is_started_shown = record.m_hasEventStartedBeenShown,
            name = record.m_eventName,
            rewards = record.m_rewardIds,
            reward_progress = record.m_rewardProgressThresholds,
            is_sell = record.m_hasUserSeenEventUpSellPopup,
            is_offer = record.m_hasUserSeenDoubleOffer,
            atlas = record.m_eventAtlasName,
            icon = record.m_eventIconName,
            rewardCounts = record.m_rewardCounts,
            has_Buy_EventPack = record.hasBuyEventPack,
            has_Buy_BubblePack = record.hasBuyBubblePack,
            has_Give_GoalReward = record.hasGiveGoalReward,
            watchAD_Count = record.freeCardWatchADCount,
            again_adtimes = record
                .m_rewardAgainAdTimes.Index()
                .ToDictionary(entry => entry.Index.ToString(CultureInfo.InvariantCulture), entry => entry.Item),
            rank_reward = record.m_hasRankRewards,
            event_type = record.m_eventType,
            leader_board = record.m_leaderBoardId,
        };

    public bool IsEventOver() => TimeUtils.ToEpochSeconds(QVServices.GetTimerService.UtcNow()) > ServerUtils.ToLong(end_time);

    public SaveData_Event ToRecord()
    {
        var record = new SaveData_Event
        {
            m_eventId = id,
            m_eventProgress = progress,
            m_hasUserStartedEvent = is_started,
            m_timeOfLastFreeGacha = ServerUtils.ToLong(cacha_time),
            m_timeOfEventEnd = ServerUtils.ToLong(end_time),
            m_hasTeaserBeenShown = is_Teaser,
            m_hasEventStartedBeenShown = is_started_shown,
            m_eventName = name,
            m_rewardIds = rewards ?? [],
            m_rewardProgressThresholds = reward_progress ?? [],
            m_hasUserSeenEventUpSellPopup = is_sell,
            m_hasUserSeenDoubleOffer = is_offer,
            m_eventAtlasName = atlas,
            m_eventIconName = icon,
            hasBuyEventPack = has_Buy_EventPack,
            hasBuyBubblePack = has_Buy_BubblePack,
            hasGiveGoalReward = has_Give_GoalReward,
            freeCardWatchADCount = watchAD_Count,
        };
        record.m_rewardCounts = rewardCounts ?? record.m_rewardCounts;
        return record;
    }
}
