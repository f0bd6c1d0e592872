namespace Zuvivi.Offers;

/// <summary>One level of a cycle's ladder.</summary>
public sealed class ElvesCyclePackContentConfing : IRemoteValue
{
    public string? titleText;
    public string? billingID;
    public string? reward;
    public int percent;

    public void Check(RemoteCheck check)
    {
        check.Term(titleText);
        check.Price(billingID);
        check.Rewards(reward, most: OfferPackPanel.MostRewards);
    }
}
