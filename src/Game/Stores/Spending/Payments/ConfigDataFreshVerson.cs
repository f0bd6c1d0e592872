namespace Zuvivi.Stores;

/// <summary>The new player's period of the cumulative payment activity.</summary>
[RemoteValue(RemoteConfig.CumulativePaymentFreshVerson)]
public sealed class ConfigDataFreshVerson : IRemoteValue
{
    public configData cfgDataFreshVerson = null!;
    public int startDaysAfterRegist;
    public int daysKeepOn;

    public void Check(RemoteCheck check) => check.Member(cfgDataFreshVerson, nameof(cfgDataFreshVerson));
}
