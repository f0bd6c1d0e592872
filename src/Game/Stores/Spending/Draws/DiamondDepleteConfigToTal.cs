namespace Zuvivi.Stores;

/// <summary>The dated periods of the gem spending activity.</summary>
[RemoteValue(RemoteConfig.DiamondDeplete_New)]
public sealed class DiamondDepleteConfigToTal : IRemoteValue
{
    public string? openAndroidVersion;
    public string? openIOSVersion;
    public int elfPower;
    public List<DiamondDepleteCfgData>? diamondDepleteCfgDataList;

    public void Check(RemoteCheck check) => diamondDepleteCfgDataList?.ForEach(period => check.Member(period, "a period"));
}
