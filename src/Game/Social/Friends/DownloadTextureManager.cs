using System.Collections;

namespace Zuvivi.Social;

/// <summary>A file cache for pictures from the web. No screen uses it: portraits are built in.</summary>
public sealed class DownloadTextureManager : Component
{
    private const string Https = "https://";

    /// <summary>The side length of the placeholder picture for a failed load.</summary>
    private const int FailedSize = 8;

    /// <summary>The most recently created instance.</summary>
    public static DownloadTextureManager? Instance => Session.Of<State>().Last.OrNone();

    public static string CacheFolder => Path.Combine(DataFolder.Path, "RemoteAsset");

    public static IEnumerator GetLocalTexture(string? localPath, Action<Sprite> finishCB)
    {
        yield return null;
        if (localPath is not null)
            TryHandOut(CRMImageDownloader.LoadImageFromDisk(localPath), finishCB);
    }

    public static IEnumerator GetRemoteTexture(string? address, string localPath, Action<Sprite> finishCB)
    {
        if (string.IsNullOrEmpty(address))
            yield break;
        var request = WebRequest.Get(address);
        yield return Wait.Until(() => request.IsDone);
        if (request.Failed)
            Session.Log.Info(request.Error);
        else if (TryHandOut(DecodedImage.Decode(request.Body), finishCB))
            SaveTextureToLocal(localPath, request.Body);
    }

    /// <param name="localPath">A file in <see cref="CacheFolder"/>; any other is refused.</param>
    public static void SaveTextureToLocal(string localPath, byte[]? bytes)
    {
        if (bytes is not { Length: > 0 })
            return;
        try
        {
            string path = PathInside(CacheFolder, Path.GetRelativePath(CacheFolder, localPath))
                ?? throw new IOException("The path leaves the cache folder.");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, bytes);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Session.Log.Error("[SaveTextureToLocal error]" + error.Message);
        }
    }

    /// <summary>Hands out a cached picture. One that isn't cached is not downloaded, and the callback is never called.</summary>
    /// <param name="isFullPath">The path is an HTTPS address, whose host and path name the file.</param>
    public void SetSpriteFromFileOrRemote(bool isFullPath, string? path, Action<Sprite> finishCB)
    {
        if (string.IsNullOrEmpty(path) || (isFullPath && !path.StartsWith(Https, StringComparison.Ordinal)))
            return;
        if (PathInside(CacheFolder, isFullPath ? path[Https.Length..] : path) is { } file && File.Exists(file))
            StartRoutine(GetLocalTexture(file, finishCB));
    }

    /// <summary>The joined path, or null when it leaves the folder.</summary>
    internal static string? PathInside(string folder, string relativePath) =>
        !relativePath.Contains('\0', StringComparison.Ordinal)
        && Path.GetFullPath(Path.Join(folder, relativePath)) is var path
        && path.StartsWith(Path.GetFullPath(folder + Path.DirectorySeparatorChar), StringComparison.Ordinal)
            ? path
            : null;

    protected override void OnCreated() => Session.Of<State>().Last = this;

    private static bool TryHandOut(DecodedImage? image, Action<Sprite> finishCB)
    {
        if (image?.Texture is null or { Width: FailedSize, Height: FailedSize })
        {
            image?.Dispose();
            return false;
        }
        finishCB(Sprite.Whole(image.Texture));
        return true;
    }

    private sealed class State
    {
        public DownloadTextureManager? Last;
    }
}
