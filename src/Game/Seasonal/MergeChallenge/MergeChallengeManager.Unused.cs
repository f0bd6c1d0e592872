namespace Zuvivi.Seasonal;

// The game itself doesn't call these.
public sealed partial class MergeChallengeManager
{
    /// <param name="i">1 to 3.</param>
    public string GetExpeditionReward(int i) =>
        currentVerson == MergeChallengeOpenVerson.Begin ? "" : currentConfig?.ExpeditionRewards.ElementAtOrDefault(i - 1) ?? "";
}
