namespace Zuvivi.Goals;

/// <summary>The quest that the ship is asking for, and how far it is.</summary>
public sealed class DailyQuestActiveInfo
{
    public string questId = "";
    public string questTextKey = "";
    public string requestedItemId = "";
    public int requestedItemCount;
    public int collectedItemCount;
    public string rewardedItemId = "";
    public int rewardItemCount;

    /// <summary>In percent.</summary>
    public float bonusChance;

    public string bonusItemId = "";
    public int bonusItemCount;

    public static DailyQuestActiveInfo Draw(DailyQuestData row) =>
        new()
        {
            questId = row.questId,
            questTextKey = AnyOf(DailyQuestManager.QUEST_TEXT_KEYS),
            requestedItemId = row.requestedItemId,
            requestedItemCount = row.requestItemCount.Random(),
            rewardedItemId = AnyOf(row.rewardLootTable?.GetAllLoots()),
            rewardItemCount = row.rewardItemCount,
            bonusChance = row.bonusChance * 100,
            bonusItemId = AnyOf(row.bonusLootTable?.GetAllLoots()),
            bonusItemCount = row.bonusItemCount,
        };

    public static DailyQuestActiveInfo Restore(SaveData_DailyQuest record) =>
        new()
        {
            questId = record.questId,
            questTextKey = record.questTextKey,
            requestedItemId = record.requestedItemId,
            requestedItemCount = record.requestedItemCount,
            collectedItemCount = record.collectedItemCount,
            rewardedItemId = record.rewardedItemId,
            rewardItemCount = record.rewardItemCount,
            bonusChance = record.bonusChance,
            bonusItemId = record.bonusItemId,
            bonusItemCount = record.bonusItemCount,
        };

    public void WriteTo(SaveData_DailyQuest record)
    {
        record.hasActiveQuest = true;
        record.questId = questId;
        record.questTextKey = questTextKey;
        record.requestedItemId = requestedItemId;
        record.requestedItemCount = requestedItemCount;
        record.collectedItemCount = collectedItemCount;
        record.rewardedItemId = rewardedItemId;
        record.rewardItemCount = rewardItemCount;
        record.bonusChance = bonusChance;
        record.bonusItemId = bonusItemId;
        record.bonusItemCount = bonusItemCount;
    }

    public override string ToString() =>
        $"QuestId: {questId}, QuestTextKey: {questTextKey}, RequestedItemId: {requestedItemId}, RequestedItemCount: {requestedItemCount}, "
        + $"CollectedItemCount: {collectedItemCount}, RewardedItemId: {rewardedItemId}, RewardItemCount: {rewardItemCount}, "
        + $"BonusChance: {bonusChance}, BonusItemId: {bonusItemId}, BonusItemCount: {bonusItemCount}";

    private static string AnyOf(IReadOnlyList<string>? names) =>
        names is { Count: > 0 } ? names[Globals.RandomInt(0, names.Count - 1)] : "";
}
