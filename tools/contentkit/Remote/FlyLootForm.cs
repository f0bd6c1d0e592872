namespace Zuvivi.Tools.Contents;

/// <summary>The form of a season's seed in the wind.</summary>
[RemoteValue(RemoteConfig.FlyLootConfig)]
internal sealed class FlyLootForm : OfferPeriod
{
    public string? seedTemplate { get; set; }

    public string? flyADTemplate { get; set; }

    public override void Check(RemoteCheck check)
    {
        base.Check(check);
        check.Item(seedTemplate);
        check.Item(flyADTemplate);
    }
}
