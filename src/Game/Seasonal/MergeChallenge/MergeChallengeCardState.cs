namespace Zuvivi.Seasonal;

/// <summary>The claim state of a card's reward.</summary>
public enum MergeChallengeCardState
{
    NotYetReach = 0,
    ReachedButNorReceived = 1,
    HasReceive = 2,
}
