namespace Zuvivi.Seasonal;

// What the merge challenge asks.
public sealed partial class LeafActivityManager
{
    [Pending] public bool IsActivityNow() => false;
    [Pending] public (LeafActivityType type, string nameLocKey)? GetCurrentSeasonType() => null;
}
