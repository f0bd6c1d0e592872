using System.Collections;

namespace Zuvivi.Content;

/// <summary>
/// Fetches the bundles that are out of date, several at once, and tries each again until it has arrived whole.
/// </summary>
public static partial class AssetBundleDownloader
{
    private const int maxDownloadTaskNum = 15;
    private const float abTimeout_long = 2000;
    private const float abStopTime = 60;
    private const float abMaxDownloadTime = 2000;
    private const float WaitAfterStall = 3;
    private const float WaitAfterError = 5;

    private sealed class State
    {
        public long Bytes;
        public int TotalCount;
        public int Count;
        public bool IsStarted;
        public readonly List<string> Waiting = [];
        public readonly List<string> Downloading = [];
        public readonly HashSet<string> Copied = [];
    }

    private static State My => Session.Of<State>();

    /// <summary>Begins the one batch of this run.</summary>
    public static void DownLoadBundles(IReadOnlyCollection<string> bundleNames)
    {
        if (My.IsStarted)
        {
            MyDebug.LogErrorSp("Try Call DownLoadBundles Again!!");
            return;
        }
        My.IsStarted = true;
        My.TotalCount = bundleNames.Count;
        My.Waiting.AddRange(bundleNames.Distinct());
        for (int i = 0; i < maxDownloadTaskNum; i++)
            StartNext();
    }

    public static bool IsDownloadAllAssets() => My.IsStarted && My.Count == My.TotalCount;

    public static bool IsTaskWaitDownloaded(string bundleName) =>
        My.IsStarted && (My.Waiting.Contains(bundleName) || My.Downloading.Contains(bundleName));

    /// <summary>Bytes of all finished and running downloads; those of failed attempts are taken out again.</summary>
    public static long GetDownloadByteNum() => My.Bytes;

    private static void StartNext()
    {
        if (My.Waiting.Count == 0)
            return;
        string name = AssetBundleUtil.CoreBundles.FirstOrDefault(My.Waiting.Contains) ?? My.Waiting[0];
        My.Waiting.Remove(name);
        My.Downloading.Add(name);
        SceneAttachment.StartRoutine(Download(name));
    }

    private static IEnumerator Download(string name)
    {
        string address = AssetBundleUtil.RemoteAddress(name);
        var info = AssetMap.GetBundleInfo(name);
        float timeout = abTimeout_long;
        for (bool isFirst = true; ; isFirst = false, timeout = timeout > 0 ? 0 : abTimeout_long)
        {
            var request = WebRequest.Get(address, timeout);
            double began = Session.Clock.RealTime;
            double moved = began;
            long received = 0;
            bool isStalled = false;
            while (!request.IsDone && !isStalled && Session.Clock.RealTime - began < abMaxDownloadTime)
            {
                if (request.ReceivedBytes is var now && now != received)
                {
                    moved = Session.Clock.RealTime;
                    Count(ref received, now);
                }
                isStalled = Session.Clock.RealTime - moved > abStopTime;
                yield return null;
            }
            int seconds = (int)(Session.Clock.RealTime - began);
            if (request.IsDone && !request.Failed)
            {
                Count(ref received, request.Body.Length);
                if (info is not null && InstalledBundles.Install(info, request.Body))
                {
                    Telemetry.Track(
                        isFirst ? "AB_Download_Success" : "AB_Download_Success_Not1st",
                        name,
                        $"bytes:{received}",
                        $"seconds:{seconds}",
                        "url:" + address
                    );
                    break;
                }
                if (isFirst)
                    MyDebug.LogErrorSp($"What the server sent as {name} is not that bundle: {received} bytes, {info?.Bytes} expected.");
            }
            if (isFirst)
            {
                Telemetry.Track(
                    "AB_Download_Fail",
                    name,
                    "error:" + request.Error,
                    $"secodes:{seconds}",
                    $"bytes:{received}",
                    $"netError:{request.IsNetworkError}",
                    $"httpError:{request.IsHttpError}",
                    $"done:{request.IsDone}",
                    $"timeoutTime:{timeout}",
                    "url:" + address
                );
            }
            request.Abort();
            Count(ref received, 0);
            yield return Wait.UnscaledSeconds(isStalled ? WaitAfterStall : WaitAfterError);
        }
        My.Count++;
        My.Downloading.Remove(name);
        StartNext();
    }

    private static void Count(ref long received, long now)
    {
        My.Bytes += now - received;
        received = now;
    }
}
