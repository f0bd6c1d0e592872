namespace Zuvivi.Social;

/// <summary>The adapter for a game server's storage, without network operations.</summary>
public static class QVNakamaStorageApi
{
    public static Task<bool>? Upload(Dictionary<string, string> data) => null;

    public static Task<Dictionary<string, string>>? Download(string[] keys) => null;

    public static void Log(string message) => Session.Log.Info("[Nakama] " + message);

    public sealed record UploadRequest(Dictionary<string, string> data);

    public sealed record DownloadRequest(string[] keys);
}
