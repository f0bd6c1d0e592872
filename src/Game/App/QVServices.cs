namespace Zuvivi.App;

/// <summary>The way to the registered services.</summary>
[Pending]
public static partial class QVServices
{
    /// <summary>True once all services are up.</summary>
    public static bool IsReady => false;

    /// <summary>The small key-value store for settings, flags and counters.</summary>
    public static IPersistencyService GetDB => Session.Of<PersistencyService>();

    /// <summary>Opens bundles and takes assets out of them.</summary>
    public static AssetBundleService GetAssetBundleService => Session.Of<AssetBundleService>();
}
