namespace Zuvivi.Stores;

/// <summary>One of the harvest festival's packs.</summary>
public sealed class ThanksGivingPack : IRemoteValue
{
    public string? rewardStr;
    public string? billingID;
    public string? titleText;

    public void Check(RemoteCheck check)
    {
        check.Rewards(rewardStr, most: OfferPackPanel.MostRewards);
        check.Price(billingID);
        check.Term(titleText);
    }
}
