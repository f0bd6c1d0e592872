namespace Zuvivi.Content;

/// <summary>Where bundles lie: on the content server, in the player's data folder, and as built into the game.</summary>
public static class AssetBundleUtil
{
    public const string AssetMapFileName = "assetmap_a.json";
    public const string AssetMapVersionFileName = "assetmap_version.json";

    /// <summary>The folder of this platform's bundles, on the server and in the data folder.</summary>
    public const string PlatformFolder = "Desktop";

    private sealed class State
    {
        public string BuiltInFolder = Application.ContentFolder;
        public string? Endpoint;
    }

    private static State My => Session.Of<State>();

    /// <summary>The bundles that the start waits for.</summary>
    public static IReadOnlyList<string> CoreBundles { get; } = ["common.assetbundle", "event.common.assetbundle", "event.data.assetbundle"];

    /// <summary>The folder with the content built into the game.</summary>
    public static string BuiltInFolder
    {
        get => My.BuiltInFolder;
        set => My.BuiltInFolder = value;
    }

    /// <summary>The content server's address with the platform's folder; empty when no server is set.</summary>
    public static string Endpoint
    {
        get
        {
            string root = RemoteConfig.Instance.CDNDownLoadPath;
            return My.Endpoint ??= root.Length == 0 ? "" : $"{root}/{PlatformFolder}";
        }
    }

    public static string LocalFolder => Path.Combine(DataFolder.Path, PlatformFolder);

    public static string LocalPath(string fileName) => Path.Combine(LocalFolder, fileName);

    public static string BuiltInPath(string fileName) => Path.Combine(BuiltInFolder, fileName);

    // Address and version are written without a slash between them: the server's folders are called so.
    public static string RemoteAddress(string fileName) => $"{Endpoint}{GameVersionHelper.Instance.GetLocalVersion()}/{fileName}";

    /// <summary>The size of all these bundles, those unknown to the catalogue left out.</summary>
    public static long GetTotalByteNum(IEnumerable<string> bundleNames) =>
        bundleNames.Sum(name => AssetMap.GetBundleInfo(name)?.Bytes ?? 0);
}
