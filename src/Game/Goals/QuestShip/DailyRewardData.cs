namespace Zuvivi.Goals;

/// <summary>One reward track of the quest ship: a reward for each quest of a pass.</summary>
public sealed class DailyRewardData
{
    public DailyRewardData(ExcelRow row)
    {
        (rewardId, rewardGroup) = (row["Reward ID"], row["Group"]);
        for (int n = 1; n <= DailyQuestManager.QuestsPerPass && row.HasColumn($"Reward {n}") && row.HasColumn($"Amount {n}"); n++)
            rewardList.Add(new GiftReward { name = row[$"Reward {n}"], num = row[$"Amount {n}"] });
    }

    public string rewardId { get; }

    /// <summary>"free" or "vip".</summary>
    public string rewardGroup { get; }

    public List<GiftReward> rewardList { get; } = [];
}
