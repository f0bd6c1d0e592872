namespace Zuvivi.Content;

// Members of the agreed interface that the game itself doesn't use.
public static partial class AssetMap
{
    public static bool TryGetBundleInfoByAsset(string assetName, out BundleInfo? info) => My.Assets.TryGetValue(assetName, out info);
}
