namespace Zuvivi.Seasonal;

/// <summary>Which reward of a phase a card shows.</summary>
public enum MergeChallengeCardType
{
    Free = 0,
    PayOne = 1,
    PayTwo = 2,
}
