namespace Zuvivi.Stores;

/// <summary>When treasure chests on the board are cheaper to open, and the factor on their price.</summary>
[RemoteValue(RemoteConfig.OpenBoxConfig)]
public sealed class OpenBoxConfig() : OfferPeriod
{
    public float takeOff = 1;

    public OpenBoxConfig(DateTime start, DateTime end, float takeOff)
        : this() => (Start, End, this.takeOff) = (start, end, takeOff);

    public override void Check(RemoteCheck check)
    {
        base.Check(check);
        check.Require(takeOff is > 0 and <= 1, "takeOff lies above 0 and is at most 1");
    }
}
