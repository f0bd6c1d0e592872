namespace Zuvivi.Cloud;

/// <summary>Asks whether the local game is to be written as a saved game.</summary>
public sealed partial class Modal_CloudSaveUploadChoice : PopupUIBase, IModalDialog
{
    public override void InitPanel()
    {
        InitByDefaultFormat();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition) { }

    [Authored]
    public void Event_ButtonPress_KeepLocal()
    {
        ClickCloseBtnEvent();
        HUD_Button_CloudSettings.RefreshVisualState();
    }

    [Authored]
    public void Event_ButtonPress_Upload() =>
        UIManager.Show(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                LocalizedText.Get("Cloud/Upload/Title"),
                LocalizedText.Get("Cloud/Upload/Body"),
                LocalizedText.Get("Cloud/Upload/Now"),
                true,
                Event_InitiateUploadNow
            ),
            ShowUIType.ReplaceFirst
        );

    private static void Event_InitiateUploadNow() => Modal_CloudSaveSettings.WriteSavedGame(TQConsts.CLOUD_FUNNEL_EVENT__UPLOAD_SAVE);

    private static void Tell(string title, string body)
    {
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(LocalizedText.Get(title), LocalizedText.Get(body)),
            ShowUIType.ReplaceFirst
        );
        HUD_Button_CloudSettings.RefreshVisualState();
    }
}
