namespace Zuvivi.Cloud;

/// <summary>Compares the local game with the cloud copy, and lets the player take the copy or keep the game.</summary>
public sealed class Modal_CloudSaveFound : PopupUIBase, IModalDialog
{
    [Authored] private SaveComparison comparison { get; set; } = null!;

    public static void Event_RetrieveCloudSaveFailed()
    {
        UIManager.Show(new UIPanelData_CommonPopupSmall(LocalizedText.Cloud_Modal_RetrieveSaveFailed_Header, LocalizedText.Cloud_Modal_RetrieveSaveFailed_Body,
            UIBtnType.Green, LocalizedText.Get("UI/Btn/OK")), UILayer.Popup, ShowUIType.AddLast);
        HUD_Button_CloudSettings.RefreshVisualState();
    }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is CloudSaveMismatchPopupDefinition { Msg: Player_BaseInfo cloud })
            comparison.Show((LevelDataManager.TotalStarsEarned, DrawnObject.GetCampZuviviPower()), (cloud.total_stars, cloud.camp_power), SaveComparison.LocalTime(cloud.last_time));
    }

    [Authored]
    public void Event_ButtonPress_RetrieveCloudSave() => CloudCopyOffer.AskTwice(UILayer.Popup, ShowUIType.ReplaceFirst);

    [Authored]
    public void Event_ButtonPress_KeepLocalSave()
    {
        ClickCloseBtnEvent();
        // A save that can't be read can't become the copy.
        if (!UnreadableSaves.HoldSaving && ServerManager.LastResult == ServerManager.CloudIsAhead)
            ServerManager.ReplaceCopy();
        HUD_Button_CloudSettings.RefreshVisualState();
    }
}
