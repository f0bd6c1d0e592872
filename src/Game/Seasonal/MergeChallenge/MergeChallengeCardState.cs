namespace Zuvivi.Seasonal;

/// <summary>How far the player is from a card's reward.</summary>
public enum MergeChallengeCardState
{
    NotYetReach = 0,
    ReachedButNorReceived = 1,
    HasReceive = 2,
}
