namespace Zuvivi.Player;

/// <summary>How often each item was bought with the game's own currencies.</summary>
public static class PurchaseHistoryManager
{
    private static UberDictionary<string, int> History => Session.Of<State>().History;

    public static IEnumerable<string> GetPurchasedItemsNames() => History.Keys;

    public static int GetPurchaseCount(string name) => History[name];

    /// <summary>Takes over a saved record; without one, nothing was bought yet.</summary>
    public static void Init(SaveData_PurchaseHistory? record)
    {
        History.Clear();
        foreach (var (name, count) in record?.PurchasedItems ?? [])
            History[name] = count;
    }

    public static void SetPurchaseCount(string name, int count) => History[name] = count;

    public static void IncPurchaseCount(string name) => History[name]++;

    private sealed class State
    {
        public readonly UberDictionary<string, int> History = new("PurchaseHistory");
    }
}
