namespace Zuvivi.Events;

// What the merge challenge calls.
public sealed partial class RisingOnTheChartsManager
{
    [Pending] public void TryInitMergeChallengeRank() { }
    [Pending] public void SetRankPoint_MergeChallenge(int point) { }
    [Pending] public bool GetRankState_MergeChallenge() => false;
}
