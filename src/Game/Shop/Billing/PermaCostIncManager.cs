namespace Zuvivi.Shop;

/// <summary>How much the prices of some items have gone up for good, by the items' tags.</summary>
public static class PermaCostIncManager
{
    private static State My => Session.Of<State>();

    public static UberDictionary<string, int> PermaIncrements => My.Increments;

    public static int GetIncrementValue(string tag) => My.Increments[tag];

    public static void ItemPurchasedWithIncrementTag(string tag, int incrementAmount) => My.Increments[tag] += incrementAmount;

    /// <summary>A record of the increments themselves: it sees later changes.</summary>
    public static SaveData_PermaCostIncs GetSaveDataObject() => new() { PermaIncrements = My.Increments };

    public static void InitFromSaveData(SaveData_PermaCostIncs record) => My.Increments = record.PermaIncrements;

    private sealed class State
    {
        public UberDictionary<string, int> Increments = new("PermaIncrements");
    }
}
