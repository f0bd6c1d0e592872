namespace Zuvivi.Stores;

/// <summary>One period of a spending activity.</summary>
/// <param name="Id">Names the period in the save.</param>
/// <param name="Begin">Its start, or the end of the new player's period if that holds it back.</param>
public sealed record SpendingPeriod<TConfig>(
    TConfig Config,
    string Id,
    DateTime Begin,
    DateTime End,
    string? LowestVersion,
    int LowestPower,
    bool IsFresh = false
)
{
    public bool Contains(DateTime time) => time >= Begin && time < End;
}
