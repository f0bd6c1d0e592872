namespace Zuvivi.Goals;

/// <summary>A row of the quest ship's table: what it may ask for, and what the classic mode pays.</summary>
public sealed class DailyQuestData(ExcelRow row)
{
    public string questId { get; } = row["Quest ID"];

    /// <summary>Numbers of levels won at which the row can be drawn; the upper end is excluded.</summary>
    public RangeI levelRange { get; } = row["Level Range"].RangeI() ?? new(0, 0);

    public int weight { get; } = row["Weight"];
    public string requestedItemId { get; } = row["Requested Item ID"];
    public RangeI requestItemCount { get; } = row["Requested Amount Range"].RangeI() ?? new(1, 1);
    public string rewardLootID { get; } = row["Reward 1 ID"];
    public int rewardItemCount { get; } = row["Reward 1 Amount"];

    /// <summary>A fraction: 0.25 is 25 %.</summary>
    public float bonusChance { get; } = row["Bonus Chance"];

    public string bonusLootID { get; } = row["Bonus Reward ID"];
    public int bonusItemCount { get; } = row["Bonus Reward Amount"];

    /// <summary>The row is never drawn.</summary>
    public bool outOfWeekBP { get; } = row["OutOfWeekBP ?"];

    public LootTable? rewardLootTable => LootTable.LootTables[rewardLootID];
    public LootTable? bonusLootTable => bonusLootID.Length > 0 ? LootTable.LootTables[bonusLootID] : rewardLootTable;
}
