namespace Zuvivi.Content;

/// <summary>Opens bundles with what they depend on, and takes assets out of them by name.</summary>
public sealed class AssetBundleService : IService
{
    private readonly Dictionary<string, Pack> loadedBundleDict = new(StringComparer.Ordinal);

    public static AssetBundleService Instance => ServiceLocator.Find<AssetBundleService>(static () => new AssetBundleService());

    public static bool IsReady() => AssetMap.IsLoaded();

    /// <summary>The file that is exactly this bundle: a downloaded one, or the one built into the game.</summary>
    internal static string? FindFile(BundleInfo info)
    {
        if (InstalledBundles.Has(info))
            return AssetBundleUtil.LocalPath(info.Name);
        return BuiltIn(info.Name) is { } own && own.Version == info.Version && own.Crc == info.Crc
            ? AssetBundleUtil.BuiltInPath(info.Name)
            : null;
    }

    /// <summary>True when the bundle and all it depends on are open.</summary>
    public bool IsBundleLoaded(BundleInfo? info) =>
        info is not null && loadedBundleDict.ContainsKey(info.Name) && info.Deps.All(loadedBundleDict.ContainsKey);

    public Pack? GetLoadedBundleByAsset(string assetName) =>
        AssetMap.GetBundleInfoByAsset(assetName) is { } info ? loadedBundleDict.GetValueOrDefault(info.Name) : null;

    /// <summary>Opens bundles, each after those it depends on.</summary>
    /// <returns>True when all of them are open now.</returns>
    public bool LoadBundles(IEnumerable<string> bundleNames)
    {
        bool result = true;
        var order = new List<string>();
        foreach (string name in bundleNames)
        {
            if (AssetMap.GetBundleInfo(name) is { } info)
            {
                order.AddRange(info.Deps.Append(name).Where(bundle => !order.Contains(bundle)));
                continue;
            }
            Session.Log.Warning($"Try to load assetbundle:{name} fail,the bundle is not exist in assetmap");
            result = false;
        }
        foreach (string name in order.Where(name => !loadedBundleDict.ContainsKey(name)))
        {
            if (Open(name) is { } pack)
            {
                loadedBundleDict[name] = pack;
                continue;
            }
            Session.Log.Warning($"Try to load assetbundle:{name} fail,the bundle load fail");
            result = false;
        }
        return result;
    }

    public bool LoadBundlesByAssets(IEnumerable<string> assetNames)
    {
        var bundles = new List<string>();
        foreach (string asset in assetNames)
        {
            if (AssetMap.GetBundleInfoByAsset(asset) is not { } info)
            {
                // Templates are built into the program and belong to no bundle.
                if (Resources.Load<SceneObject>(asset) is not null)
                    continue;
                Session.Log.Warning("Asset not found in the asset map:assetName:" + asset);
                return false;
            }
            if (!bundles.Contains(info.Name))
                bundles.Add(info.Name);
        }
        return LoadBundles(bundles);
    }

    /// <summary>Opens the bundle that holds a level.</summary>
    public bool LoadABForLevel(string levelName) =>
        AssetMap.GetBundleInfoByAsset(levelName) is not { } info || IsBundleLoaded(info) || LoadBundles([info.Name]);

    public T? GetAsset<T>(string assetName)
        where T : class
    {
        if (AssetMap.GetBundleInfoByAsset(assetName) is not { } info)
        {
            Session.Log.Warning("Asset not found in the asset map: " + assetName);
            return null;
        }
        if (!IsBundleLoaded(info))
            LoadBundles([info.Name]);
        if (IsBundleLoaded(info))
            return LoadAssetFromAssetBundle<T>(assetName, loadedBundleDict[info.Name]);
        Session.Log.Warning($"Tried to load asset={assetName} fail, bundle={info.Name} load failed.");
        return null;
    }

    /// <summary>Takes several assets out of their bundles. The callback runs before this returns.</summary>
    public void GetAssets<T>(IEnumerable<string> assetNames, Action<Dictionary<string, T?>>? callback)
        where T : class
    {
        var names = assetNames.Where(asset => AssetMap.IsLegalAsset(asset) || Unknown(asset)).ToList();
        LoadBundles(names.Select(asset => AssetMap.GetBundleInfoByAsset(asset)!.Name).Distinct());
        var found = new Dictionary<string, T?>(StringComparer.Ordinal);
        foreach (string asset in names)
        {
            if (GetLoadedBundleByAsset(asset) is { } bundle)
                found[asset] = LoadAssetFromAssetBundle<T>(asset, bundle);
        }
        callback?.Invoke(found);
    }

    public static T? LoadAssetFromAssetBundle<T>(string assetName, Pack? bundle)
        where T : class
    {
        if (bundle is null)
            return null;
        if (typeof(T) == typeof(TextFile) && (bundle.Read(assetName + ".txt") ?? bundle.Read(assetName + ".xml")) is { } bytes)
            return new TextFile(assetName, bytes.ToArray()) as T;
        // Every open bundle also feeds the resources, a downloaded one before the built-in ones.
        if (Resources.Load<T>(assetName) is { } asset)
            return asset;
        Session.Log.Warning("Asset not found in bundle: assetName:" + assetName);
        return null;
    }

    private static bool Unknown(string asset)
    {
        Session.Log.Warning("Asset not found in the asset map:assetName:" + asset);
        return false;
    }

    /// <summary>Opens the file wanted; when it can't be had or read, the one built into the game serves.</summary>
    private static Pack? Open(string name)
    {
        string builtIn = AssetBundleUtil.BuiltInPath(name);
        string wanted = AssetMap.GetBundleInfo(name) is { } info && FindFile(info) is { } file ? file : builtIn;
        if (AssetBundleDownloader.IsTaskWaitDownloaded(name))
            Session.Log.Info(
                $"{(AssetBundleUtil.CoreBundles.Contains(name) ? "core Assetbudnle:" : "non-core Assetbudnle:")}{name} is downloading,try load later."
            );
        if (wanted == builtIn || Read(name, wanted, Pack.Open) is not { } downloaded)
            return Read(name, builtIn, Pack.OpenBuiltIn);
        Resources.Override(new ContentLibrary(ContentSource.OfPack(wanted, downloaded)));
        foreach (string entry in downloaded.Names)
            TemplateDB.NameToTemplateMap.Remove(Path.GetFileNameWithoutExtension(entry));
        return downloaded;
    }

    private static Pack? Read(string name, string path, Func<string, Pack> open)
    {
        try
        {
            if (File.Exists(path))
                return open(path);
            Session.Log.Warning($"The bundle {name} does not find in localpath:{path}");
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            MyDebug.LogErrorSp(
                e,
                $"assetbudnle:{name} file has error,fileSize:{new FileInfo(path).Length},infoSize:{AssetMap.GetBundleInfo(name)?.Bytes}.{e.Message}"
            );
        }
        return null;
    }

    private static BundleInfo? BuiltIn(string name)
    {
        var state = Session.Of<BuiltInMap>();
        state.Bundles ??= AssetMap.Read(AssetBundleUtil.BuiltInPath(AssetBundleUtil.AssetMapFileName))?.Bundles ?? [];
        return state.Bundles.FirstOrDefault(bundle => bundle.Name == name);
    }

    private sealed class BuiltInMap
    {
        public BundleInfo[]? Bundles;
    }
}
