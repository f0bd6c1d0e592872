namespace Zuvivi.Player;

/// <summary>How often each item was bought with the game's own currencies.</summary>
public static class PurchaseHistoryManager
{
    private static UberDictionary<string, int> History => Session.Of<State>().History;

    public static int Count => History.Count;

    public static IEnumerable<string> GetPurchasedItemsNames() => History.Keys;

    public static int GetPurchaseCount(string name) => History[name];

    public static void SetPurchaseCount(string name, int count) => History[name] = count;

    public static void IncPurchaseCount(string name) => History[name]++;

    private sealed class State
    {
        public readonly UberDictionary<string, int> History = new("PurchaseHistory");
    }
}
