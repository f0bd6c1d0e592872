namespace Zuvivi.Content;

/// <summary>Where points of the leaf activity come from.</summary>
public enum ScoreActivityType
{
    None = 0,
    MatchChain = 1,
    Tree = 2,
    Sell = 3,
}
