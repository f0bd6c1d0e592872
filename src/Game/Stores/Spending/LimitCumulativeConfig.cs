namespace Zuvivi.Stores;

/// <summary>A pack that can be bought three times, and the bonus of each purchase.</summary>
[RemoteValue(Key)]
public sealed class LimitCumulativeConfig : IRemoteValue
{
    public const string Key = "LimitCumulativeConfig";

    public string? rewards;
    public int billingID;

    /// <summary>Parsed but not used.</summary>
    public string? price;
    public string? cumulativeRewards;
    public string? percent;

    public void Check(RemoteCheck check)
    {
        check.Require(rewards is { Length: > 0 }, "rewards is missing");
        check.Rewards(rewards, most: 3);
        check.Price(billingID);
        check.Rewards(cumulativeRewards, LimitCumulativeManager.MostPurchases, LimitCumulativeManager.MostPurchases);
    }
}
