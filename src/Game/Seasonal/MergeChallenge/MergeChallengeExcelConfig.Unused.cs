namespace Zuvivi.Seasonal;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class MergeChallengeExcelConfig
{
    public IReadOnlyList<string> ExpeditionRewards { get; } = [row["Expedition_Reward_1"], row["Expedition_Reward_2"], row["Expedition_Reward_3"]];
}
