namespace Zuvivi.Stores;

// The game itself doesn't call these.
public sealed partial class ActivityDiamondStoreCfgData
{
    /// <summary>Not used.</summary>
    public string OpenIosVer { get; } = ServerUtils.GetString(values, "OpenIosVersion");
}
