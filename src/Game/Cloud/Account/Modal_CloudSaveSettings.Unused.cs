namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public sealed partial class Modal_CloudSaveSettings
{
    public static void Event_ButtonPress_ConnectGoogle()
    {
        if (Game.GoogleID.IsNullOrEmpty())
        {
            LogIn();
            return;
        }
        ListenForSavedGames();
        NorvikSdk.ShowSavedGameUI();
        UIManager.Instance?.CloseAllUI(false);
    }

    public static void Event_Google_Save() => SaveCloudGoogle(UExt.GetDayString());

    public static void SaveCloudGoogle(string saveName)
    {
        if (Game.GoogleID.IsNullOrEmpty())
        {
            Saved.NameAfterLogin = saveName;
            LogIn();
        }
        else if (Game.GoogleID != RestoreUtils.SecurityGoogleId)
        {
            OperationFailedPopup();
        }
        else
        {
            SaveGoogleJsonData(saveName);
            UIManager.Instance?.CloseAllUI(false);
        }
    }

    public static void SaveGoogleJsonData(string name)
    {
        WriteSavedGame("SaveMergeGame_" + (name.IsNullOrEmpty() ? UExt.GetDayString() : name));
        Saved.NameAfterLogin = "";
    }

    public static void UpdateSaveCloudGoogleAfterLogin()
    {
        if (Saved.NameAfterLogin.Length > 0)
            SaveCloudGoogle(Saved.NameAfterLogin);
    }

    public static void SaveSuccessPopup() => Popup("Dialogs/CloudSave_Upload_SaveSuccess");

    public static void OnFacebookBtnV2Clicked()
    {
        if (RestoreUtils.isConnectFacebook)
            RestoreUtils.LogoutFacebook();
        else if (!RestoreUtils.FirestoreReLink)
            RestoreUtils.InitFirestoreFacebook(true);
    }

    public static void Event_ConnectFacebook_Fail()
    {
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Cloud_Modal_ConnectFB_Fail_Header,
                LocalizedText.Cloud_Modal_ConnectFB_Fail_Body
            ),
            ShowUIType.ReplaceFirst
        );
        HUD_Button_CloudSettings.RefreshVisualState();
    }

    public void Event_ButtonPress_ConnectFacebook() => CloseWithSound(true);

    public void Event_ButtonPress_DisconnectFacebook() => CloseWithSound(false);

    private void CloseWithSound(bool isOn)
    {
        ClickCloseBtnEvent();
        AudioManager.PlayToggleSound(isOn);
    }
}
