using System.Collections;

namespace Zuvivi.Social;

/// <summary>Asks the platform for a photo from its album or camera. No profile opens it, and a picked photo isn't used.</summary>
public sealed class UIPanel_UploadPhoto : FriendDialog
{
    /// <summary>The picked photo, relative to the data folder.</summary>
    public string PickedPath { get; private set; } = "";

    /// <param name="callback">Gets none for a file that is missing, no picture, or outside the data folder.</param>
    public static IEnumerator LoadTextureFromLocal(string? relativePath, Action<Texture?>? callback)
    {
        if (string.IsNullOrEmpty(relativePath) || callback is null)
            yield break;
        yield return null;
        callback(DownloadTextureManager.PathInside(DataFolder.Path, relativePath) is { } path ? CRMImageDownloader.LoadImageFromDisk(path)?.Texture : null);
    }

    [Authored]
    public void OpenAlbum()
    {
        AndroidBridge.Instance.changeHead = this;
        NorvikSdk.OpenAlbum();
    }

    [Authored]
    public void OpenCamera()
    {
        AndroidBridge.Instance.changeHead = this;
        NorvikSdk.OpenPhoto();
    }

    public void GetImage(string data) => PickedPath = "/images/" + data;
}
