namespace Zuvivi.Cloud;

// The older routes, which have no button: named snapshots of all save files, and the Facebook account.
public sealed partial class Modal_CloudSaveSettings
{
    private static SavedGames Saved => Session.Of<SavedGames>();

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

    public static void OperationFailedPopup() => Popup("Dialogs/CloudSave_Upload_Fail");

    public static void ChooseSuccessPopup() => Popup("Dialogs/CloudSave_Upload_SelectSuccess");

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
        UIManager.Show(ModalGeneric1ButtonDefinition.Presets.Simple1Button(LocalizedText.Cloud_Modal_ConnectFB_Fail_Header, LocalizedText.Cloud_Modal_ConnectFB_Fail_Body), ShowUIType.ReplaceFirst);
        HUD_Button_CloudSettings.RefreshVisualState();
    }

    public void Event_ButtonPress_ConnectFacebook() => CloseWithSound(true);

    public void Event_ButtonPress_DisconnectFacebook() => CloseWithSound(false);

    internal static void WriteSavedGame(string name)
    {
        ListenForSavedGames();
        if (QVSaveLoad.GetGoogleSaveJsonData() is { Count: > 0 } files)
            NorvikSdk.WriteSavedGame(name, Json.Write(files));
    }

    private static void ListenForSavedGames()
    {
        if (Saved.IsListening)
            return;
        Saved.IsListening = true;
        NorvikSdkListener.OnSavedGameRead += OnSavedGameRead;
        NorvikSdkListener.OnSaveGameSuccess += static text => Popup(text is "" or "1" ? "Dialogs/CloudSave_Upload_Fail" : "Dialogs/CloudSave_Upload_SaveSuccess");
    }

    // The snapshot is checked before anything local is replaced, and success is told only afterwards.
    private static void OnSavedGameRead(string text)
    {
        if (text is "" or "1")
            Done(false);
        else
            QVSaveLoad.ReplaceLocalBinarySaveFilesWithCloudData(text, Done);

        static void Done(bool isReplaced)
        {
            if (isReplaced)
            {
                ChooseSuccessPopup();
                Game.ReloadFromSave();
                return;
            }
            Game.HideScreenTransition();
            OperationFailedPopup();
        }
    }

    private static void Popup([Names(ContentKind.Term)] string body) => UIManager.Show(
        ModalGeneric1ButtonDefinition.Presets.Simple1Button(LocalizedText.Get("Dialogs/CloudSave_Name_Header"), LocalizedText.Get(body), LocalizedText.Button_Okay, true), UILayer.PopupNear);

    private void CloseWithSound(bool isOn)
    {
        ClickCloseBtnEvent();
        AudioManager.PlayToggleSound(isOn);
    }

    private sealed class SavedGames
    {
        public bool IsListening;
        public string NameAfterLogin = "";
    }
}
