namespace Zuvivi.Goals;

/// <summary>The player's state with the quest ship.</summary>
public sealed class DailyQuest
{
    public int numOfTimesPlayerEnteredCamp;
    public int numOfQuestsCompleted;
    public bool isEnabled;
    public bool hasFeature;
    public bool playerHasLookedAtQuest;

    /// <summary>When the current quest was chosen.</summary>
    public DateTime lastRefreshTime = TimeUtils.EpochTime;

    public DailyQuestActiveInfo? activeQuestInfo;
    public string previousQuestId = "";

    /// <summary>The weekly mode is on.</summary>
    public bool isStartNewVerion;

    public bool isVip;
    public DateTime lastCompleteTime = TimeUtils.EpochTime;

    /// <summary>The quests completed in this pass.</summary>
    public List<string> completeIds = [];

    /// <summary>The ids of the free and the VIP track, joined by "-".</summary>
    public string rewardListId = "";

    public List<string> lastCompleteIds = [];
    public string lastRewardListId = "";
    public string lastWatchedADTime = "";

    /// <summary>Re-rolls paid with gems on the day of <see cref="lastRefreshQuestTime"/>.</summary>
    public int todayRefreshQuestTimes;

    public string lastRefreshQuestTime = "";

    public static DailyQuest Restore(SaveData_DailyQuest record) =>
        new()
        {
            numOfTimesPlayerEnteredCamp = record.numOfTimesPlayerEnteredCamp,
            numOfQuestsCompleted = record.numOfQuestsCompleted,
            isEnabled = record.isEnabled,
            hasFeature = true,
            playerHasLookedAtQuest = record.playerHasLookedAtQuest,
            lastRefreshTime = TimeOf(record.lastRefreshTime),
            activeQuestInfo = record.hasActiveQuest ? DailyQuestActiveInfo.Restore(record) : null,
            previousQuestId = record.previousQuestId,
            isStartNewVerion = record.isStartNewVersion,
            isVip = record.isVip,
            lastCompleteTime = TimeOf(record.lastCompleteTime),
            completeIds = [.. record.completeIds],
            rewardListId = record.rewardListId,
            lastCompleteIds = [.. record.lastCompleteIds],
            lastRewardListId = record.lastRewardListId,
            lastWatchedADTime = record.lastWatchedADTime,
            todayRefreshQuestTimes = record.todayRefreshQuestTimes,
            lastRefreshQuestTime = record.lastRefreshQuestTime,
        };

    public SaveData_DailyQuest ToRecord()
    {
        var record = new SaveData_DailyQuest
        {
            numOfTimesPlayerEnteredCamp = numOfTimesPlayerEnteredCamp,
            numOfQuestsCompleted = numOfQuestsCompleted,
            isEnabled = isEnabled,
            hasFeature = hasFeature,
            playerHasLookedAtQuest = playerHasLookedAtQuest,
            lastRefreshTime = lastRefreshTime.ToFileTimeUtc(),
            previousQuestId = previousQuestId,
            isStartNewVersion = isStartNewVerion,
            isVip = isVip,
            lastCompleteTime = lastCompleteTime.ToFileTimeUtc(),
            completeIds = [.. completeIds],
            rewardListId = rewardListId,
            lastCompleteIds = [.. lastCompleteIds],
            lastRewardListId = lastRewardListId,
            lastWatchedADTime = lastWatchedADTime,
            todayRefreshQuestTimes = todayRefreshQuestTimes,
            lastRefreshQuestTime = lastRefreshQuestTime,
        };
        activeQuestInfo?.WriteTo(record);
        return record;
    }

    public override string ToString() =>
        $"NumOfTimesPlayerEnteredCamp: {numOfTimesPlayerEnteredCamp}, NumOfQuestsCompleted: {numOfQuestsCompleted}, IsEnabled: {isEnabled}, "
        + $"PlayerHasLookedAtQuest: {playerHasLookedAtQuest}, LastRefreshTime: {lastRefreshTime}, ActiveQuestInfo: {activeQuestInfo}, PreviousQuestId: {previousQuestId}";

    // Records from before the ship hold 0, and a damaged one any number.
    private static DateTime TimeOf(long fileTime) =>
        fileTime > TimeUtils.EpochTime.ToFileTimeUtc() && fileTime < DateTime.MaxValue.AddYears(-1).ToFileTimeUtc()
            ? DateTime.FromFileTimeUtc(fileTime)
            : TimeUtils.EpochTime;
}
