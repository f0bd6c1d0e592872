namespace Zuvivi.Hud;

// Deleting the account and all that this computer keeps of the player.
public sealed partial class Modal_Settings
{
    public const string DeleteData = "admin-delete_data";

    [Authored]
    public void ClickDeleteDataBtn() =>
        UIManager.Show(
            new UIPanelData_CommonPopupDoubleBtn(
                LocalizedText.Get("UI/Archive/Delete_Archive_1"),
                LocalizedText.Get("UI/Archive/Delete_Archive_2"),
                UIBtnType.Red,
                LocalizedText.Get("UI/Archive/Delete_Archive_3"),
                UIBtnType.Green,
                LocalizedText.Get("Script/Button_Cancel"),
                ConfirmDeleteUserData,
                null
            ),
            UILayer.PopupFront,
            hideFirstUI: false
        );

    public static void ConfirmDeleteUserData()
    {
        GameUtil.GetUserUid(out string uid);
        Session.Of<Deletion>().IsRequested = true;
        NorvikSdk.CloudFunction(DeleteData, Json.Write(new Dictionary<string, object?> { ["uid"] = uid }));
    }

    /// <summary>The server's answer; empty when the call failed. One that the player didn't ask for deletes nothing.</summary>
    public static void ResponseDeleteUserData(Dictionary<string, object?> resultDic)
    {
        var deletion = Session.Of<Deletion>();
        if (!deletion.IsRequested)
            return;
        deletion.IsRequested = false;
        if (ServerUtils.GetString(resultDic, "result") == "ok")
            DeleteUserDataCallBack();
        else
            UIUtil.ShowSimpleTipDialog(
                LocalizedText.Get("Script/ErrorReport_Tittle"),
                LocalizedText.Get("UI/Archive/Delete_Refused"),
                hideFirstUI: false
            );
    }

    private static void DeleteUserDataCallBack()
    {
        QVSaveLoad.SetHold(SavingHold.Erased, true);
        var left = PlayerDataEraser.EraseAll();
        // Nothing is saved any more, so every way out of the dialog quits.
        if (left.Count == 0)
            Application.Quit();
        else
            ShowWhatIsLeft(left, DataFolder.Path, Application.Quit);
    }

    internal static void ShowWhatIsLeft(List<string> left, string folder, Action? onClosed)
    {
        string body = LocalizedText
            .Get("UI/Archive/Delete_Left")
            .Replace("{0}", LocalizedText.Listed(left), StringComparison.Ordinal)
            .Replace("{1}", folder, StringComparison.Ordinal);
        UIUtil.OpenGeneralConfirmPanel(
            LocalizedText.Get("Script/ErrorReport_Tittle"),
            body,
            LocalizedText.Get("Script/Button_Exit"),
            onClosed,
            onClosed
        );
    }

    private sealed class Deletion
    {
        public bool IsRequested;
    }
}
