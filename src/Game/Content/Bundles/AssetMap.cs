using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Zuvivi.Content;

/// <summary>
/// The catalogue that tells which bundle holds which asset. It comes from the content server when there is one, else
/// from the last time, else as built into the game.
/// </summary>
public static partial class AssetMap
{
    public enum State
    {
        NotLoaded = 0,
        Loading = 1,
        Loaded = 2,
    }

    private const int Tries = 2;
    private const float RequestTimeout = 7;
    private const float PollTimeout = 5;
    private const float RetrySeconds = 5;

    private sealed class Data
    {
        public AssetMapObject? Map;
        public Dictionary<string, BundleInfo> Assets = [];
        public State LoadState;
        public List<string> ToUpdate = [];
        public long RemoteVersion = -1;
        public long LocalVersion = -1;
    }

    private static Data My => Session.Of<Data>();

    /// <summary>The catalogue in force.</summary>
    public static AssetMapObject? assetMap => My.Map;

    public static State loadState => My.LoadState;

    /// <summary>Bundles that must be downloaded before use.</summary>
    public static List<string> bundlesToUpdate => My.ToUpdate;

    /// <summary>The version that the server announced in this run, -1 for none.</summary>
    public static long remoteVersion => My.RemoteVersion;

    /// <summary>The version found on this computer at the start, -1 for none.</summary>
    public static long localVersion => My.LocalVersion;

    /// <summary>Begins to load the catalogue; <see cref="IsLoaded"/> tells when it is there.</summary>
    public static void Load()
    {
        if (My.LoadState != State.NotLoaded)
        {
            Session.Log.Warning(
                "Trying to load asset map again! If this was intentional, use Reload() instead. Current state: " + My.LoadState
            );
            return;
        }
        My.LoadState = State.Loading;
        SceneAttachment.StartRoutine(LoadMap());
    }

    public static bool IsLoaded() => My.LoadState == State.Loaded;

    public static bool IsLegalAsset(string assetName) => My.Assets.ContainsKey(assetName);

    public static BundleInfo? GetBundleInfoByAsset(string assetName) => My.Assets.GetValueOrDefault(assetName);

    public static BundleInfo? GetBundleInfo(string? bundleName) => My.Map?.Bundles.FirstOrDefault(bundle => bundle.Name == bundleName);

    /// <summary>The catalogue kept from the last download; null when there is no readable one.</summary>
    public static AssetMapObject? GetLocalAssetMap() => Read(AssetBundleUtil.LocalPath(AssetBundleUtil.AssetMapFileName));

    private static IEnumerator LoadMap()
    {
        // Without a server only the built-in catalogue counts, whatever an earlier download left behind.
        bool hasServer = AssetBundleUtil.Endpoint.Length > 0;
        var builtIn = Read(AssetBundleUtil.BuiltInPath(AssetBundleUtil.AssetMapFileName));
        var map = hasServer && GetLocalAssetMap() is { } local && !(builtIn?.Version > local.Version) ? local : builtIn;
        My.LocalVersion = map?.Version ?? -1;
        for (bool isFirst = true; ; isFirst = false)
        {
            if (hasServer)
            {
                yield return AskVersion();
                if (My.LocalVersion < 0 || My.RemoteVersion < 0 || My.LocalVersion < My.RemoteVersion)
                    yield return Download(found => map = found);
                if (My.RemoteVersion < 0)
                    Track("AB_GetAppAM_Fail");
            }
            if (map is not null)
                break;
            if (isFirst)
                MyDebug.LogErrorSp("No catalogue of the content can be found, neither on the server nor on this computer.");
            yield return Wait.UnscaledSeconds(RetrySeconds);
        }
        CheckFiles(map);
        My.Map = map;
        foreach (var bundle in map.Bundles)
        {
            foreach (string asset in bundle.Assets)
                My.Assets.TryAdd(asset, bundle);
        }
        My.LoadState = State.Loaded;
    }

    private static IEnumerator AskVersion()
    {
        string address = AssetBundleUtil.RemoteAddress(AssetBundleUtil.AssetMapVersionFileName);
        for (int i = 0; i < Tries; i++)
        {
            using var fetch = new Fetch(address, RequestTimeout, PollTimeout);
            yield return fetch;
            if (fetch.Failed)
            {
                Track(
                    "AB_DownloadAMVersion_Fail",
                    $"secondes:{fetch.Seconds}",
                    "error:" + fetch.Request.Error,
                    fetch.Flags,
                    $"timeoutTime:{RequestTimeout}",
                    "url:" + address
                );
            }
            else if (long.TryParse(fetch.Request.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long version))
            {
                Track("AB_DownloadAMVersion_Success", "url:" + address);
                My.RemoteVersion = version;
                Track("AB_GetAMVersion_Success");
                yield break;
            }
            else
            {
                Track("AB_DownloadAMVersion_Fail", "invalid json text", "url:" + address);
            }
        }
        Track("AB_GetAMVersion_Fail");
    }

    private static IEnumerator Download(Action<AssetMapObject> found)
    {
        string address = AssetBundleUtil.RemoteAddress(AssetBundleUtil.AssetMapFileName);
        for (int i = 0; i < Tries; i++)
        {
            using var fetch = new Fetch(address, RequestTimeout, PollTimeout);
            yield return fetch;
            if (fetch.Failed)
            {
                Track("AB_DownloadAM_Fail", "error:" + fetch.Request.Error, fetch.Flags, "url:" + address);
                continue;
            }
            AssetMapObject map;
            try
            {
                map = AssetMapObject.Parse(fetch.Request.Text);
            }
            catch (JsonException e)
            {
                MyDebug.LogErrorSp($"Failed to deserialize asset map from json, error={e.Message}, json={fetch.Request.Text}");
                Track("AB_DownloadAM_Fail", "invalid json text", "url:" + address);
                continue;
            }
            Track("AB_DownloadAM_Success", "url:" + address);
            SafeFile.Write(AssetBundleUtil.LocalPath(AssetBundleUtil.AssetMapFileName), fetch.Request.Body);
            if (My.RemoteVersion >= 0 && My.RemoteVersion != map.Version)
            {
                Session.Log.Warning(
                    $"-- The remote assetmap version is not match,asstmap:{map.Version},asstmap_version:{My.RemoteVersion}"
                );
                Track("AB_AMVersion_NotMatch");
            }
            My.RemoteVersion = map.Version;
            Track("AB_GetAppAM_Success");
            found(map);
            yield break;
        }
    }

    /// <summary>Lists each bundle that lies neither in the data folder nor in the game in just the version wanted.</summary>
    private static void CheckFiles(AssetMapObject map)
    {
        foreach (var bundle in map.Bundles)
        {
            if (AssetBundleService.FindFile(bundle) is not null)
                continue;
            if (My.ToUpdate.Contains(bundle.Name))
            {
                Session.Log.Warning("-- Find same name in bundlesToUpdate,name:" + bundle.Name);
                continue;
            }
            My.ToUpdate.Add(bundle.Name);
            if (new FileInfo(AssetBundleUtil.LocalPath(bundle.Name)) is { Exists: true } file && file.Length != bundle.Bytes)
            {
                Session.Log.Warning(
                    $"-- The file size is not match,bundleName:{bundle.Name},fileSize:{file.Length},infoSize:{bundle.Bytes}"
                );
                Track("AB_ABSizeError01", bundle.Name, $"fileSize:{file.Length},infoSize:{bundle.Bytes}");
            }
        }
    }

    internal static AssetMapObject? Read(string path)
    {
        try
        {
            return SafeFile.ReadText(path) is { Length: > 0 } text ? AssetMapObject.Parse(text) : null;
        }
        catch (JsonException e)
        {
            MyDebug.LogErrorSp(e, "The catalogue can't be read: " + Path.GetFileName(path));
            return null;
        }
    }

    private static void Track(string name, params string[] texts) => Telemetry.Track(name, texts);
}
