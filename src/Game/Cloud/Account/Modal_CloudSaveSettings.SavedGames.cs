namespace Zuvivi.Cloud;

// The older routes, which have no button: named snapshots of all save files, and the Facebook account.
public sealed partial class Modal_CloudSaveSettings
{
    private static SavedGames Saved => Session.Of<SavedGames>();

    public static void OperationFailedPopup() => Popup("Dialogs/CloudSave_Upload_Fail");

    public static void ChooseSuccessPopup() => Popup("Dialogs/CloudSave_Upload_SelectSuccess");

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
        NorvikSdkListener.OnSaveGameSuccess += static text =>
            Popup(text is "" or "1" ? "Dialogs/CloudSave_Upload_Fail" : "Dialogs/CloudSave_Upload_SaveSuccess");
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

    private static void Popup([Names(ContentKind.Term)] string body) =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Get("Dialogs/CloudSave_Name_Header"),
                LocalizedText.Get(body),
                LocalizedText.Button_Okay,
                true
            ),
            UILayer.PopupNear
        );

    private sealed class SavedGames
    {
        public bool IsListening;
        public string NameAfterLogin = "";
    }
}
