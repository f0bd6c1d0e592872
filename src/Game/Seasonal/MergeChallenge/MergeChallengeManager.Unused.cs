namespace Zuvivi.Seasonal;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class MergeChallengeManager
{
    /// <param name="i">1 to 3.</param>
    public string GetExpeditionReward(int i) =>
        currentVerson == MergeChallengeOpenVerson.Begin ? "" : currentConfig?.ExpeditionRewards.ElementAtOrDefault(i - 1) ?? "";
}
