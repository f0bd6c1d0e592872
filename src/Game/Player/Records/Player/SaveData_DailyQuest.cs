using System.Globalization;
using static Zuvivi.Player.SyncData_DailyQuest;
using static Zuvivi.Player.SyncData_DailyQuest.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of the daily quest.</summary>
public sealed class SaveData_DailyQuest : ISyncObject, ICompactRecord
{
    public const int Format = 1;

    public int numOfTimesPlayerEnteredCamp;
    public int numOfQuestsCompleted;
    public bool isEnabled;
    public bool hasFeature;
    public bool playerHasLookedAtQuest;

    /// <summary>As a file time.</summary>
    public long lastRefreshTime;

    public string previousQuestId = "";

    /// <summary>The fields of the quest itself are saved only while there is one.</summary>
    public bool hasActiveQuest;

    public string questId = "";
    public string questTextKey = "";
    public string requestedItemId = "";
    public int requestedItemCount;
    public int collectedItemCount;
    public string rewardedItemId = "";
    public int rewardItemCount;
    public float bonusChance;
    public string bonusItemId = "";
    public int bonusItemCount;
    public bool isStartNewVersion;
    public bool isVip;
    public long lastCompleteTime;
    public List<string> completeIds = [];
    public string rewardListId = "";
    public List<string> lastCompleteIds = [];
    public string lastRewardListId = "";
    public string lastWatchedADTime = "";
    public int todayRefreshQuestTimes;
    public string lastRefreshQuestTime = "";

    public SaveData_DailyQuest() { }

    public SaveData_DailyQuest(QVBinaryReader reader) => Read(reader);

    public SaveData_DailyQuest(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_DailyQuest();
        sync.SetValue(SyncData_DailyQuest.Version, 1);
        sync.SetValue(NumOfTimesPlayerEnteredCamp, numOfTimesPlayerEnteredCamp);
        sync.SetValue(NumOfQuestsCompleted, numOfQuestsCompleted);
        sync.SetValue(IsEnabled, isEnabled);
        sync.SetValue(HasFeature, hasFeature);
        sync.SetValue(PlayerHasLookedAtQuest, playerHasLookedAtQuest);
        sync.SetValue(LastRefreshTime, lastRefreshTime.ToString(CultureInfo.InvariantCulture));
        sync.SetValue(PreviousQuestId, previousQuestId);
        sync.SetValue(HasActiveQuest, hasActiveQuest);
        if (hasActiveQuest)
        {
            sync.SetValue(QuestId, questId);
            sync.SetValue(QuestTextKey, questTextKey);
            sync.SetValue(RequestedItemId, requestedItemId);
            sync.SetValue(RequestedItemCount, requestedItemCount);
            sync.SetValue(CollectedItemCount, collectedItemCount);
            sync.SetValue(RewardedItemId, rewardedItemId);
            sync.SetValue(RewardItemCount, rewardItemCount);
            sync.SetValue(BonusChance, bonusChance);
            sync.SetValue(BonusItemId, bonusItemId);
            sync.SetValue(BonusItemCount, bonusItemCount);
        }
        sync.SetValue(IsStartNewVersion, isStartNewVersion);
        sync.SetValue(IsVip, isVip);
        sync.SetValue(LastCompleteTime, lastCompleteTime.ToString(CultureInfo.InvariantCulture));
        sync.SetTexts(CompleteIds, completeIds);
        sync.SetValue(RewardListId, rewardListId);
        sync.SetTexts(LastCompleteIds, lastCompleteIds);
        sync.SetValue(LastRewardListId, lastRewardListId);
        sync.SetValue(LastWatchedADTime, lastWatchedADTime);
        sync.SetValue(TodayRefreshQuestTimes, todayRefreshQuestTimes);
        sync.SetValue(LastRefreshQuestTime, lastRefreshQuestTime);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        numOfTimesPlayerEnteredCamp = sync.GetInt(NumOfTimesPlayerEnteredCamp);
        numOfQuestsCompleted = sync.GetInt(NumOfQuestsCompleted);
        isEnabled = sync.GetBool(IsEnabled);
        hasFeature = sync.GetBool(HasFeature);
        playerHasLookedAtQuest = sync.GetBool(PlayerHasLookedAtQuest);
        lastRefreshTime = sync.GetLong(LastRefreshTime);
        previousQuestId = sync.GetString(PreviousQuestId) ?? "";
        hasActiveQuest = sync.GetBool(HasActiveQuest);
        if (hasActiveQuest)
        {
            questId = sync.GetString(QuestId) ?? "";
            questTextKey = sync.GetString(QuestTextKey) ?? "";
            requestedItemId = sync.GetString(RequestedItemId) ?? "";
            requestedItemCount = sync.GetInt(RequestedItemCount);
            collectedItemCount = sync.GetInt(CollectedItemCount);
            rewardedItemId = sync.GetString(RewardedItemId) ?? "";
            rewardItemCount = sync.GetInt(RewardItemCount);
            bonusChance = sync.GetFloat(BonusChance);
            bonusItemId = sync.GetString(BonusItemId) ?? "";
            bonusItemCount = sync.GetInt(BonusItemCount);
        }
        isStartNewVersion = sync.GetBool(IsStartNewVersion);
        isVip = sync.GetBool(IsVip);
        lastCompleteTime = sync.GetLong(LastCompleteTime);
        completeIds = sync.GetTexts(CompleteIds);
        rewardListId = sync.GetString(RewardListId) ?? "";
        lastCompleteIds = sync.GetTexts(LastCompleteIds);
        lastRewardListId = sync.GetString(LastRewardListId) ?? "";
        lastWatchedADTime = sync.GetString(LastWatchedADTime) ?? "";
        todayRefreshQuestTimes = sync.GetInt(TodayRefreshQuestTimes);
        lastRefreshQuestTime = sync.GetString(LastRefreshQuestTime) ?? "";
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        WriteFields(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        reader.Read<int>();
        ReadFields(reader);
    }

    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        WriteFields(writer);
    }

    public void Restore(QVBinaryReader reader)
    {
        reader.Read<sbyte>();
        ReadFields(reader);
    }

    private void WriteFields(QVBinaryWriter writer)
    {
        writer.Write(numOfTimesPlayerEnteredCamp);
        writer.Write(numOfQuestsCompleted);
        writer.Write(isEnabled);
        writer.Write(hasFeature);
        writer.Write(playerHasLookedAtQuest);
        writer.Write(lastRefreshTime);
        writer.Write(previousQuestId);
        writer.Write(hasActiveQuest);
        if (hasActiveQuest)
        {
            writer.Write(questId);
            writer.Write(questTextKey);
            writer.Write(requestedItemId);
            writer.Write(requestedItemCount);
            writer.Write(collectedItemCount);
            writer.Write(rewardedItemId);
            writer.Write(rewardItemCount);
            writer.Write(bonusChance);
            writer.Write(bonusItemId);
            writer.Write(bonusItemCount);
        }
        writer.Write(isStartNewVersion);
        writer.Write(isVip);
        writer.Write(lastCompleteTime);
        writer.WriteTexts(completeIds);
        writer.Write(rewardListId);
        writer.WriteTexts(lastCompleteIds);
        writer.Write(lastRewardListId);
        writer.Write(lastWatchedADTime);
        writer.Write(todayRefreshQuestTimes);
        writer.Write(lastRefreshQuestTime);
    }

    private void ReadFields(QVBinaryReader reader)
    {
        numOfTimesPlayerEnteredCamp = reader.Read<int>();
        numOfQuestsCompleted = reader.Read<int>();
        isEnabled = reader.Read<bool>();
        hasFeature = reader.Read<bool>();
        playerHasLookedAtQuest = reader.Read<bool>();
        lastRefreshTime = reader.Read<long>();
        previousQuestId = reader.Read<string>();
        hasActiveQuest = reader.Read<bool>();
        if (hasActiveQuest)
        {
            questId = reader.Read<string>();
            questTextKey = reader.Read<string>();
            requestedItemId = reader.Read<string>();
            requestedItemCount = reader.Read<int>();
            collectedItemCount = reader.Read<int>();
            rewardedItemId = reader.Read<string>();
            rewardItemCount = reader.Read<int>();
            bonusChance = reader.Read<float>();
            bonusItemId = reader.Read<string>();
            bonusItemCount = reader.Read<int>();
        }
        isStartNewVersion = reader.Read<bool>();
        isVip = reader.Read<bool>();
        lastCompleteTime = reader.Read<long>();
        reader.ReadTexts(completeIds);
        rewardListId = reader.Read<string>();
        reader.ReadTexts(lastCompleteIds);
        lastRewardListId = reader.Read<string>();
        lastWatchedADTime = reader.Read<string>();
        todayRefreshQuestTimes = reader.Read<int>();
        lastRefreshQuestTime = reader.Read<string>();
    }
}
