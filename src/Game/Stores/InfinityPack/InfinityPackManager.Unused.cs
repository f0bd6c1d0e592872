namespace Zuvivi.Stores;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class InfinityPackManager
{
    public List<int> GetCurrentPackBillingID() => [.. Enumerable.Range(0, LeftOffset + 1).Select(GetOneCard).Where(card => !card.IsFree).Select(card => card.billingID)];

    public bool CheckIfLeftFree() => GetOneCard(LeftOffset).IsFree;
}
