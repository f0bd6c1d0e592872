/*
 * Loads the reward sets from the "Rewards" sheet into the session, and looks them up by id.
 * LoadExcel has to run first, since an unknown id gives an empty list and no error. GetRewards
 * prefers the default list of a set and turns to GetRewardBySeason only when that list is missing
 * or empty.
 */
namespace Zuvivi.Loot;

/// <summary>The table of named reward sets.</summary>
public static class RewardsDefination
{
    public const string ExcelPath = "Rewards";

    public static Dictionary<string, RewardData> Defination => Session.Of<State>().Sets;

    public static void LoadExcel()
    {
        foreach (var row in new ExcelTextDatabase(ExcelPath).Rows)
        {
            // Set by index, so a repeated id replaces the earlier row, and loading again
            // overwrites sets instead of failing.
            Defination[row["Reward ID"]] = new RewardData(
                Rewards("Item"),
                row["IsMaple?"],
                Rewards("WinterChest"),
                Rewards("SpringChest"),
                Rewards("SummerChest"),
                Rewards("AutumnChest")
            );

            // An empty cell becomes null, which the lookups treat as no rewards.
            List<GiftReward>? Rewards(string column) => row[column] is { HasValue: true } cell ? GameUtil.GetGiftRewards(cell) : null;
        }
    }

    /// <summary>The list is the table's own: don't change it.</summary>
    public static List<GiftReward> GetRewards(string key) =>
        Defination.GetValueOrDefault(key)?.DefaultRewards is { Count: > 0 } rewards ? rewards : GetRewardBySeason(key);

    /// <summary>
    /// An unknown id, a set that isn't maple, another activity type and an empty season cell all
    /// end in an empty list, never null. A maple set without winter rewards gives nothing in
    /// winter, not another season's list.
    /// </summary>
    public static List<GiftReward> GetRewardBySeason(string key) =>
        Defination.GetValueOrDefault(key) is not { IsMaple: true } set
            ? []
            : LeafActivityManager.Instance.CurActivityType switch
            {
                LeafActivityType.Winter => set.WinterChest,
                LeafActivityType.Spring => set.SpringChest,
                LeafActivityType.Summer => set.SummerChest,
                LeafActivityType.Autumn => set.AutumnChest,
                _ => null,
            } ?? [];

    /// <summary>One row; a list is missing where its cell is empty.</summary>
    public sealed record RewardData(
        List<GiftReward>? DefaultRewards,
        bool IsMaple,
        List<GiftReward>? WinterChest,
        List<GiftReward>? SpringChest,
        List<GiftReward>? SummerChest,
        List<GiftReward>? AutumnChest
    );

    /// <summary>
    /// Kept by the session, so the table has to be loaded for each session that reads it.
    /// </summary>
    private sealed class State
    {
        public readonly Dictionary<string, RewardData> Sets = [];
    }
}
