namespace Zuvivi.Stores;

// The game itself doesn't call these.
public sealed partial class InfinityPackManager
{
    public List<int> GetCurrentPackBillingID() =>
        [.. Enumerable.Range(0, LeftOffset + 1).Select(GetOneCard).Where(card => !card.IsFree).Select(card => card.billingID)];

    public bool CheckIfLeftFree() => GetOneCard(LeftOffset).IsFree;
}
