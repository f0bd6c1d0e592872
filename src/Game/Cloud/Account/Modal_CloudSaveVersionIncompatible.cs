namespace Zuvivi.Cloud;

/// <summary>Shows an account's copy that another version of the game has written.</summary>
public sealed class Modal_CloudSaveVersionIncompatible : PopupUIBase
{
    private QVCloudSaveMismatch? mismatchData;

    [Authored]
    private SaveComparison comparison { get; set; } = null!;

    [Authored]
    private Label m_label_localAppVersion { get; set; } = null!;

    [Authored]
    private Label m_label_remoteAppVersion { get; set; } = null!;

    public static void Show(QVCloudSaveMismatch mismatch)
    {
        if (
            UIManager.Instance?.OpenUIPanel("UIPanel_CloudVersionIncompatible", UILayer.Popup)
            is not Modal_CloudSaveVersionIncompatible view
        )
            return;
        view.mismatchData = mismatch;
        var (local, remote) = (mismatch.localMetadata, mismatch.remoteMetadata);
        view.comparison.Show((local.stars, local.zuviviPower, local.date), (remote.stars, remote.zuviviPower, remote.date));
        view.m_label_localAppVersion.Text = TextMarkup.Escape(local.appVersion ?? "");
        view.m_label_remoteAppVersion.Text = TextMarkup.Escape(remote.appVersion ?? "");
    }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        IsInit = true;
    }

    [Authored]
    public void Event_ButtonPress_KeepLocalSave()
    {
        UIManager.Show(
            new CloudSaveMismatchPopupDefinition(CloudSaveMismatchPopupDefinition.Type.LOCAL_CHOICE, mismatchData),
            ShowUIType.ReplaceFirst
        );
        mismatchData = null;
        HUD_Button_CloudSettings.RefreshVisualState();
    }
}
