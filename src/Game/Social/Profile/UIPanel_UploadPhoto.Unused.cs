using System.Collections;

namespace Zuvivi.Social;

// The game itself doesn't call these.
public sealed partial class UIPanel_UploadPhoto
{
    /// <param name="callback">Gets none for a file that is missing, no picture, or outside the data folder.</param>
    public static IEnumerator LoadTextureFromLocal(string? relativePath, Action<Texture?>? callback)
    {
        if (string.IsNullOrEmpty(relativePath) || callback is null)
            yield break;
        yield return null;
        callback(
            DownloadTextureManager.PathInside(DataFolder.Path, relativePath) is { } path
                ? CRMImageDownloader.LoadImageFromDisk(path)?.Texture
                : null
        );
    }
}
