namespace Zuvivi.Offers;

/// <summary>The remote pack for new players: offered for seven days, or until it is bought.</summary>
public sealed partial class StarterOneTimePackManager() : RemotePackManager("starterOneTimePack_SaveID_", "BuyStarterOneTimePack")
{
    private const int Days = 7;

    public static StarterOneTimePackManager Instance => Session.Of<StarterOneTimePackManager>();

    protected override string RemoteValue => RemoteConfig.Instance.TryGet_StarterOneTimePackJson;

    protected override bool IsUnlocked => DrawnObject.TotalZuviviPower > 9 || IsWon("Level_1_2");

    protected override bool IsOffered => !TimeUtils.IsBeforeNow(Records.GetStarterOneTimePackEndTime());

    protected override void OnRequestConfigSuccess()
    {
        if (TimeUtils.IsEpochTime(Records.GetStarterOneTimePackEndTime()))
            Records.SetStarterOneTimePackEndTime(TimeUtils.UtcNow.AddDays(Days));
    }

    protected override void RecordPurchase(PremiumCurrencyPackDefinition pack) =>
        Records.SetStarterOneTimePackEndTime(TimeUtils.UtcNow.AddDays(-Days));
}
