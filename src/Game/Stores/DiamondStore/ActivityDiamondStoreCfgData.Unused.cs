namespace Zuvivi.Stores;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ActivityDiamondStoreCfgData
{
    /// <summary>Not used.</summary>
    public string OpenIosVer { get; } = ServerUtils.GetString(values, "OpenIosVersion");
}
