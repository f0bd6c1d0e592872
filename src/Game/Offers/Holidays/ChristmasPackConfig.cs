namespace Zuvivi.Offers;

/// <summary>The dates, price and rewards of the Christmas pack.</summary>
[RemoteValue(RemoteConfig.ChristmasPackConfig)]
public sealed class ChristmasPackConfig : AnnouncedPeriod
{
    public string? payID;
    public string? item;

    // Parsed but not used.
    public float price;
    public string? show;
    public int buy_limit;
    public bool usegroup;

    public override void Check(RemoteCheck check)
    {
        base.Check(check);
        check.Price(payID);
        check.Rewards(item, most: OfferPackPanel.MostRewards);
    }
}
