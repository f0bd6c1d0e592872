namespace Zuvivi.Cloud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Modal_CloudSaveFound
{
    public static void Event_RetrieveCloudSaveFailed()
    {
        UIManager.Show(new UIPanelData_CommonPopupSmall(LocalizedText.Cloud_Modal_RetrieveSaveFailed_Header, LocalizedText.Cloud_Modal_RetrieveSaveFailed_Body,
            UIBtnType.Green, LocalizedText.Get("UI/Btn/OK")), UILayer.Popup, ShowUIType.AddLast);
        HUD_Button_CloudSettings.RefreshVisualState();
    }
}
