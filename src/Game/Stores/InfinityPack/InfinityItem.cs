namespace Zuvivi.Stores;

/// <summary>One card of the endless chain.</summary>
public sealed class InfinityItem : IRemoteValue
{
    public const int MostRewards = 3;

    public string? ID;
    public string? reward;

    /// <summary>0 for a free card; the price of any other comes from its billing id.</summary>
    public float cost;
    public int billingID;

    public bool IsFree => cost == 0;

    public void Check(RemoteCheck check)
    {
        check.Expect(ID is { Length: > 0 }, "a card has no ID");
        check.Rewards(reward, most: MostRewards);
        if (!IsFree)
            check.Price(billingID);
    }
}
