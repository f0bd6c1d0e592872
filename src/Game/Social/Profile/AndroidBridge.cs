namespace Zuvivi.Social;

/// <summary>Receives the path of a picked photo from the platform.</summary>
public sealed partial class AndroidBridge : Component
{
    public static AndroidBridge Instance =>
        World.Current.FindFirst<AndroidBridge>()
        ?? new SceneObject(nameof(AndroidBridge)) { StaysOnSceneChange = true }.Add<AndroidBridge>();

    /// <summary>The panel that waits for the photo.</summary>
    public UIPanel_UploadPhoto? changeHead { get; set; }

    public void GetImage(string imagePath)
    {
        Session.Log.Info("Android get image callback." + imagePath);
        changeHead.OrNone()?.GetImage(imagePath);
    }

    public void LogError(string str) { }
}
