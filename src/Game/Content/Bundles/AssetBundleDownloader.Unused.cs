namespace Zuvivi.Content;

// The game itself doesn't call these.
public static partial class AssetBundleDownloader
{
    /// <summary>Copies a bundle built into the game to the data folder.</summary>
    public static void LoadStreamingAssetsBundle(string bundleName)
    {
        if (AssetMap.GetBundleInfo(bundleName) is not { } info || !My.Copied.Add(bundleName))
            return;
        if (SafeFile.Read(AssetBundleUtil.BuiltInPath(bundleName)) is not { } bytes || !InstalledBundles.Install(info, bytes))
            My.Copied.Remove(bundleName);
    }
}
