namespace Zuvivi.Cloud;

/// <summary>The cloud document of the daily quest.</summary>
public sealed class Daily_Quest : ServerMessage
{
    public const string CollectionName = "daily_quest";

    public int enter_camp_times;
    public int num_done;
    public bool is_able;
    public bool feature;
    public bool is_lookat;
    public string? last_time;
    public JSonDailyQuestActiveInfo? info;
    public string? pre_id = "";
    public bool is_new_version;
    public bool is_vip;
    public string? last_complete_time;
    public List<string>? complete_ids = [];
    public string? reward_list_id;
    public List<string>? last_complete_ids = [];
    public string? last_reward_list_id;

    public static Daily_Quest Instance => GetMessage<Daily_Quest>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    public override void Parse(string jsonStr) => Deserialize<Daily_Quest>(jsonStr);

    public override void SyncLocal()
    {
        is_SyncData = false;
        if (Game.DailyQuestManager?.GetSaveDataObject() is not { } quest)
            return;
        (enter_camp_times, num_done) = (quest.numOfTimesPlayerEnteredCamp, quest.numOfQuestsCompleted);
        (is_able, feature, is_lookat) = (quest.isEnabled, quest.hasFeature, quest.playerHasLookedAtQuest);
        (last_time, last_complete_time) = (FileTimeText(quest.lastRefreshTime), FileTimeText(quest.lastCompleteTime));
        // A finished quest must not stay in the document: a restore would pay it again.
        info = quest.hasActiveQuest
            ? new JSonDailyQuestActiveInfo(
                quest.questId,
                quest.questTextKey,
                quest.requestedItemCount,
                quest.rewardedItemId,
                quest.bonusItemId,
                quest.collectedItemCount
            )
            : null;
        (pre_id, is_new_version, is_vip) = (quest.previousQuestId, quest.isStartNewVersion, quest.isVip);
        (complete_ids, reward_list_id, last_complete_ids, last_reward_list_id) = (
            quest.completeIds,
            quest.rewardListId,
            quest.lastCompleteIds,
            quest.lastRewardListId
        );
    }

    public void OnSync(SaveData_PlayerData record)
    {
        if (!HasCloudData)
            return;
        var quest = record.m_dailyQuestData = new SaveData_DailyQuest
        {
            numOfTimesPlayerEnteredCamp = enter_camp_times,
            numOfQuestsCompleted = num_done,
            isEnabled = is_able,
            hasFeature = feature,
            playerHasLookedAtQuest = is_lookat,
            lastRefreshTime = FileTimeOf(last_time, TimeUtils.EpochTime, 0, "Daily_Quest lastRefreshTime convert error!last_time:"),
            previousQuestId = pre_id ?? "",
            hasActiveQuest = info is not null,
            isStartNewVersion = is_new_version,
            isVip = is_vip,
            lastCompleteTime = FileTimeOf(
                last_complete_time,
                TimeUtils.EpochTime,
                0,
                "Daily_Quest nextRefreshTime convert error!next_time:"
            ),
            completeIds = complete_ids ?? [],
            rewardListId = reward_list_id ?? "",
            lastCompleteIds = last_complete_ids ?? [],
            lastRewardListId = last_reward_list_id ?? "",
        };
        if (info is null)
            return;
        (quest.questId, quest.questTextKey, quest.rewardedItemId, quest.bonusItemId) = (
            info.id ?? "",
            info.text_key ?? "",
            info.reward_id ?? "",
            info.bonus_id ?? ""
        );
        (quest.requestedItemCount, quest.collectedItemCount) = (info.request_count, info.collected_count);
        Game.DailyQuestManager?.FillFromQuestData(quest);
    }
}
