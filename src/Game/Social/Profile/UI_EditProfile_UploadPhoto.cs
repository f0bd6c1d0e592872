namespace Zuvivi.Social;

/// <summary>A button that opens the photo picker.</summary>
public sealed class UI_EditProfile_UploadPhoto : Component
{
    [Authored]
    private SceneObject btn_UploadPhoto { get; set; } = null!;

    protected override void OnCreated() =>
        btn_UploadPhoto.OnClick(static () => UIManager.Instance!.OpenUIPanel("UIPanel_UploadPhoto", UILayer.Popup));
}
