/*
 * Numbers the fields of the daily quest and has SaveRecord.KeyName turn an item key into a name
 * from the enum.
 */
namespace Zuvivi.Player;

/// <summary>The keys of the daily quest.</summary>
public sealed class SyncData_DailyQuest : QVSyncObject
{
    /// <summary>
    /// Members count up from 0 in order, so a new one in the middle would renumber those after it.
    /// BonusItemCount is 17.
    /// </summary>
    public enum Keys
    {
        NumOfTimesPlayerEnteredCamp,
        NumOfQuestsCompleted,
        IsEnabled,
        HasFeature,
        PlayerHasLookedAtQuest,
        LastRefreshTime,
        PreviousQuestId,
        HasActiveQuest,
        QuestId,
        QuestTextKey,
        RequestedItemId,
        RequestedItemCount,
        CollectedItemCount,
        RewardedItemId,
        RewardItemCount,
        BonusChance,
        BonusItemId,
        BonusItemCount,
    }

    // Keys that the key enum doesn't name.
    public const int Version = -1;
    /// <summary>
    /// Carries on right after the enum's 17. A member appended to Keys would get 18 too and share
    /// this number.
    /// </summary>
    public const int IsStartNewVersion = 18;
    public const int IsVip = 19;
    public const int LastCompleteTime = 20;
    public const int CompleteIds = 21;
    public const int RewardListId = 22;
    public const int LastCompleteIds = 23;
    public const int LastRewardListId = 24;
    public const int LastWatchedADTime = 25;
    public const int TodayRefreshQuestTimes = 26;
    public const int LastRefreshQuestTime = 27;

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
