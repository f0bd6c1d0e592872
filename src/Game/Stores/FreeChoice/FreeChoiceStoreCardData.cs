namespace Zuvivi.Stores;

/// <summary>A slot of the free-choice store: gems, and so many items that the player picks from a pool.</summary>
public sealed class FreeChoiceStoreCardData : IRemoteValue
{
    /// <summary>Cells on a card.</summary>
    public const int MostItems = 4;

    /// <summary>The slot, counted from 1.</summary>
    public int level;
    public bool isActive;
    public string groupId = "";
    public string saveId = "";
    public int gemAmount;
    public int itemAmount;
    public int worth;

    public int billingId;

    /// <summary>Purchases in a week.</summary>
    public int limit;

    /// <summary>Is added to the level to form the card's key, so only cards with 0 have a slot.</summary>
    public int minElfPower;
    public int maxElfPower;

    internal PremiumCurrencyPackDefinition packDef { get; set; } = null!;

    public void Check(RemoteCheck check)
    {
        check.Require(level > 0 && !string.IsNullOrEmpty(saveId) && groupId is not null, "a card needs Level, SaveId and GroupId");
        check.Expect(itemAmount <= MostItems, $"a card shows at most {MostItems} items");
        check.Price(billingId);
    }
}
