namespace Zuvivi.Stores;

/// <summary>The new player's period of the gem spending activity.</summary>
[RemoteValue(RemoteConfig.DiamondDepleteFreshVerson_New)]
public sealed class DiamondDepleteConfigFreshVerson : IRemoteValue
{
    public int startDaysAfterRegist;
    public int daysKeepOn;
    public string? openAndroidVersion;
    public string? openIOSVersion;
    public int elfPower;
    public DiamondDepleteCfgData diamondDepleteCfgData = null!;

    public void Check(RemoteCheck check) => check.Member(diamondDepleteCfgData, nameof(diamondDepleteCfgData));
}
