namespace Zuvivi.Social;

/// <summary>Asks the platform for a photo from its album or camera. No profile opens it, and a picked photo isn't used.</summary>
public sealed partial class UIPanel_UploadPhoto : FriendDialog
{
    /// <summary>The picked photo, relative to the data folder.</summary>
    public string PickedPath { get; private set; } = "";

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
