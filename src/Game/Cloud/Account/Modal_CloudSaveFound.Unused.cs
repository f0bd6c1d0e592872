namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public sealed partial class Modal_CloudSaveFound
{
    public static void Event_RetrieveCloudSaveFailed()
    {
        UIManager.Show(
            new UIPanelData_CommonPopupSmall(
                LocalizedText.Cloud_Modal_RetrieveSaveFailed_Header,
                LocalizedText.Cloud_Modal_RetrieveSaveFailed_Body,
                UIBtnType.Green,
                LocalizedText.Get("UI/Btn/OK")
            ),
            UILayer.Popup,
            ShowUIType.AddLast
        );
        HUD_Button_CloudSettings.RefreshVisualState();
    }
}
