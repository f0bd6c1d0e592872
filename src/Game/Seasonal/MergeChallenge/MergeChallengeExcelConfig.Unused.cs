namespace Zuvivi.Seasonal;

// The game itself doesn't call these.
public sealed partial class MergeChallengeExcelConfig
{
    public IReadOnlyList<string> ExpeditionRewards { get; } =
    [row["Expedition_Reward_1"], row["Expedition_Reward_2"], row["Expedition_Reward_3"]];
}
