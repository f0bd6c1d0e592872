/*
 * Numbers the fields of an event by their order, for use as sync keys.
 */
namespace Zuvivi.Player;

/// <summary>The keys of an event.</summary>
public sealed class SyncData_Event : QVSyncObject
{
    /// <summary>
    /// Runs from EventId at 0 to LeaderBoardId at 22. Reordering or removing a member changes the
    /// numbers after it, so data stored under the old numbers would be read as other fields.
    /// </summary>
    public enum Keys
    {
        EventId,
        EventProgress,
        HasUserStartedEvent,
        TimeOfLastFreeGacha,
        TimeOfEventEnd,
        HasTeaserBeenShown,
        HasEventStartedBeenShown,
        EventName,
        RewardIds,
        RewardProgressThresholds,
        HasUserSeenEventOverPopup,
        HasUserSeenDoubleOffer,
        EventAtlasName,
        EventIconName,
        hasBuyEventPack,
        m_rewardCounts,
        hasGiveGoalReward,
        hasBuyBubblePack,
        freeCardWatchADCount,
        RewardAgainAdTimes,
        HasRankRewards,
        EventType,
        LeaderBoardId,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
