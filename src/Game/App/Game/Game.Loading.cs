/*
 * Takes the game from its start to loaded data in one routine, Routine_LoadGameData: the content
 * catalogue, the bundles it lists, the language and version check, then the load steps until done2
 * is set. Each stage waits for the one before. A slow download of bundles may be given up, but the
 * core bundles are tried until they load. A missing catalogue or core bundle with no server to ask
 * throws and ends the routine. After all this m_gameDataLoaded is set, which IsLoaded reports.
 */
using System.Collections;

namespace Zuvivi.App;

// From running services to all data in memory. One step a frame, so that the loader stays alive.
public sealed partial class Game
{
    private const long Kilobyte = 1024;

    /// <summary>
    /// Switched off while the data loads and on again once the steps are done.
    /// </summary>
    [Authored(Optional = true)]
    internal SceneObject[] _enableAfterLoading = [];

    [Authored]
    internal Label? stepLabel;

    [Authored]
    internal Label? userIdLabel;

    [Authored]
    internal Label? appVersionLabel;

    [Authored]
    internal Label? assetMapVersion;

    [Authored]
    internal Label? progressLabel;

    private bool waitForCoreBootCompleted;
    private bool m_gameDataStartedLoading;
    private Routine? loading;

    private IEnumerator Routine_LoadGameData()
    {
        yield return Wait.EndOfFrame;
        foreach (var thing in _enableAfterLoading)
            thing.TrySetActive(false);
        userIdLabel.SetText(GameUtil.GetUserUid(out string uid) ? uid : "");
        appVersionLabel.SetText(GameVersionHelper.Instance.GetLocalVersion());
        stepLabel.SetText(MMUtils.HasKey("last_firebase_id") ? MMUtils.GetString("last_firebase_id") : "");
        yield return null;

        QVAnalyticsHelper.TrackSimpleEvent("AB_Check_Start");
        stepLabel.SetText("assetmap check start");
        yield return WaitForAssetMapToLoad();
        LoadScript.IncLoadProgress(LoadScriptID.AssetMap, 1);
        stepLabel.SetText("assetbundle check start");
        yield return WaitForAssetBundlesToLoad();
        stepLabel.SetText("assetbundle check end");
        QVAnalyticsHelper.TrackSimpleEvent("AB_Check_End");
        LoadScript.IncLoadProgress(LoadScriptID.AssetBundles, 1);

        LanguageManager.Initialize();
        yield return null;
        yield return GameLoader.Instance?.WaitForCheckVersion();

        while (!done2)
        {
            // Compared after the call: when AwaitSaves returns 0 the index stays at 11, 11 > 11 is
            // false, and IsLoading stays off during the wait.
            int step = scriptCount;
            yield return InitializeNextScript();
            // A step that comes again waits for something, perhaps for the player.
            Application.IsLoading = scriptCount > step;
            yield return null;
            Application.IsLoading = false;
        }
        yield return null;

        LeafActivityManager.Instance.LoadLocalConfigData();
        foreach (var thing in _enableAfterLoading)
            thing.TrySetActive(true);
        LoadScript.CleanUpAfterLoad();
        MatchObjectDefinition.CleanUpAfterLoad();
        if (QVServices.GetFriendService is QVNakamaFriendService profile)
        {
            profile.RestoreLostProfile();
            profile.FollowLanguage();
        }
        // From here IsLoaded can be true, so this must follow the last step and the clean-up.
        m_gameDataLoaded = true;
        AdjustEvents.OnLaunch();
        yield return null;
        OnGameLoad();
    }

    private static void OnGameLoad()
    {
        LevelDataManager.HandleFirestoreLevelStatListLostData();
        OnRegistCloudFunction();
        // Assigned, not added: this replaces whatever handler was there.
        Application.LowMemory = OnLowMemory;
    }

    private static void OnLowMemory() => Resources.FreeUnused();

    private IEnumerator WaitForAssetMapToLoad()
    {
        ShowAssetMap();
        AssetMap.Load();
        yield return null;
        while (!AssetBundleService.IsReady())
        {
            // Without a server the catalogue can't be fetched, and the loop could wait forever.
            if (AssetBundleUtil.Endpoint.Length == 0)
                throw new InvalidDataException("The catalogue of the content is missing, and there is no server to fetch it from.");
            progressLabel.SetText(LocalizedText.Get("Script/loadingPrompt_1"));
            yield return null;
        }
        ShowAssetMap();

        void ShowAssetMap() => assetMapVersion.SetText(Versions());

        [return: Names(ContentKind.Mixed)]
        static string Versions() => $"{AssetMap.loadState}:{AssetMap.remoteVersion},locver:{AssetMap.localVersion}";
    }

    private IEnumerator WaitForAssetBundlesToLoad()
    {
        bool isSkipped = false;
        if (AssetMap.bundlesToUpdate.Count > 0)
        {
            // Largest first. A bundle that the map doesn't know has no size and sorts last.
            var bundles = AssetMap.bundlesToUpdate.OrderByDescending(name => AssetMap.GetBundleInfo(name)?.Bytes).ToList();
            long total = AssetBundleUtil.GetTotalByteNum(bundles);
            long before = 0;
            double begun = Session.Clock.RealTime;
            double lastByte = begun;
            AssetBundleDownloader.DownLoadBundles(bundles);
            while (true)
            {
                long done = AssetBundleDownloader.GetDownloadByteNum();
                // 512 of 2048 bytes gives 0.25. A total of 0 counts as done, since 0 / 0 would
                // give NaN.
                LoadScript.IncLoadProgress(LoadScriptID.AssetBundles, total == 0 ? 1 : (float)done / total);
                if (done >= total || AssetBundleDownloader.IsDownloadAllAssets())
                    break;
                double now = Session.Clock.RealTime;
                // Only a changed byte count moves lastByte, so now - lastByte is the time without
                // progress: a last change at 12 s and a clock at 20 s make 8 s idle.
                if (done != before)
                    lastByte = now;
                before = done;
                var pace = new DownloadPace(done, now - begun, now - lastByte, AssetMap.remoteVersion < 0);
                // This assigns and tests at once. The result outlives the loop, where it decides
                // on the file check and the closing prompt.
                if (isSkipped = pace.IsHopeless)
                {
                    QVAnalyticsHelper.TrackSimpleEvent(
                        "AB_Update_Skip",
                        $"bytes:{total}",
                        $"downloadBytes:{done}",
                        $"seconds:{pace.Seconds}"
                    );
                    break;
                }
                // Whole-number division: 1535 bytes shows as 1 KB.
                string progress = NumberText.Of(
                    $"{LocalizedText.Get("Script/loadingPrompt_6")}:( [3DEB34]{done / Kilobyte}[-] KB / {total / Kilobyte} KB )"
                );
                progressLabel.SetText(pace.IsSlow ? $"{progress} ({LocalizedText.Get("Script/loadingPrompt_9")})" : progress);
                yield return null;
            }
            QVAnalyticsHelper.TrackSimpleEvent("AB_Update_Success", $"bytes:{total}", $"seconds:{Session.Clock.RealTime - begun}");
        }
        // After a skip, files can be expected to be missing or short, so they aren't checked. When
        // there was nothing to download, they still are.
        if (!isSkipped)
            CheckLocalBundles();
        progressLabel.SetText(LocalizedText.Get(isSkipped ? "Script/NetworkTips1" : "Script/loadingPrompt_8"));
        yield return LoadCoreBundles();
    }

    // Without the core bundles there is no game: it tries again each second, and offers to report it once.
    private static IEnumerator LoadCoreBundles()
    {
        const int patience = 20;
        // The condition is the attempt itself, and second counts the failed ones, at least a
        // second apart. The dialog comes when it is 20, at the 21st failure, and not again, as the
        // number only grows.
        for (int second = 0; !QVServices.GetAssetBundleService.LoadBundles(AssetBundleUtil.CoreBundles); second++)
        {
            if (AssetBundleUtil.Endpoint.Length == 0)
                throw new InvalidDataException("The core bundles are missing, and there is no server to fetch them from.");
            if (second == patience)
            {
                QVAnalyticsHelper.TrackSimpleEvent("AB_LoadCore_Fail", $"seconds:{second}");
                UIUtil.ShowFeedbackDialog("load core assetbundle failed!Info:" + GameUtil.GetGameBaseInfo());
            }
            // Unscaled, so that a slowed or stopped game time doesn't hold up the next attempt.
            yield return Wait.UnscaledSeconds(1);
        }
        yield return null;
    }

    private static void CheckLocalBundles()
    {
        // This check only logs and reports: it neither deletes nor fetches a file. Without a local
        // map there is nothing to go through.
        foreach (var bundle in AssetMap.GetLocalAssetMap()?.Bundles ?? [])
        {
            var file = new FileInfo(AssetBundleUtil.LocalPath(bundle.Name));
            // Existence is tested first because Length throws for a missing file.
            if (!file.Exists)
            {
                Session.Log.Info($"-- Local ab file {bundle.Name} is not exist");
                QVAnalyticsHelper.TrackSimpleEvent("AB_LocalABNotExist", bundle.Name);
            }
            else if (file.Length != bundle.Bytes)
            {
                Session.Log.Warning(
                    $"-- Local ab file {bundle.Name} check error,the file size is not right.localSize:{file.Length},bundleInfo:{bundle.Bytes}"
                );
                QVAnalyticsHelper.TrackSimpleEvent("AB_ABSizeError02", bundle.Name, $"fileSize:{file.Length},infoSize:{bundle.Bytes}");
            }
        }
    }
}
