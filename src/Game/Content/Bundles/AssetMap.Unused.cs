namespace Zuvivi.Content;

// The game itself doesn't call these.
public static partial class AssetMap
{
    public static bool TryGetBundleInfoByAsset(string assetName, out BundleInfo? info) => My.Assets.TryGetValue(assetName, out info);
}
