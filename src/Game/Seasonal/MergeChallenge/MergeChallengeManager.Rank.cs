namespace Zuvivi.Seasonal;

// What the challenge's rank chart needs.
public sealed partial class MergeChallengeManager
{
    /// <summary>What the running challenge's first phase asks: the measure of its size.</summary>
    public int FirstPhaseScore => GetCurrentRewardList().MinBy(static phase => phase.Phase)?.Score ?? 0;
}
