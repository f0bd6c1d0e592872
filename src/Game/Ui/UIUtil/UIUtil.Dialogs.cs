/*
 * Builds the definitions of small dialogs and hands them to UIManager.Show on the front popup
 * layer. Those made from UIPanelData_CommonPopupSmall go through Open, whose defaults are
 * RefreshSame and hiding the first panel; the error panel asks for ReplaceFirst instead, and its
 * texts are literals that need no lookup. OpenGeneralConfirmPanel calls the manager itself, with
 * AddFirst and no hiding.
 */
namespace Zuvivi.Ui;

// Small dialogs that any feature can open.
public static partial class UIUtil
{
    /// <summary>
    /// Both callbacks stay null, so the caller isn't told when the player answers. Where the answer
    /// matters, OpenGeneralConfirmPanel takes callbacks.
    /// </summary>
    public static void ShowSimpleTipDialog(string title, string body, bool hideFirstUI = true) =>
        Open(
            new UIPanelData_CommonPopupSmall(title, body, UIBtnType.Green, LocalizedText.Button_Okay),
            ShowUIType.RefreshSame,
            hideFirstUI
        );

    /// <param name="isDelCancel">The player can't close it.</param>
    public static void ShowUpdateTipDialog(Action? ok, bool isDelCancel, Action? cancel) =>
        Open(
            new UIPanelData_CommonPopupSmall(
                LocalizedText.Get("Script/NewVersion_Tittle"),
                LocalizedText.Get("Script/NewVersion_Message"),
                UIBtnType.Green,
                LocalizedText.Get("Script/NewVersion_Button"),
                ok,
                cancel
            )
            {
                isDeleteCancel = isDelCancel,
            }
        );

    /// <summary>Asks whether an error may be reported.</summary>
    public static void ShowFeedbackDialog(string errorContent) =>
        Open(
            new UIPanelData_CommonPopupSmall(
                LocalizedText.Get("Script/ErrorReport_Tittle"),
                LocalizedText.Get("Script/ErrorReport_Message"),
                UIBtnType.Green,
                LocalizedText.Get("Script/ErrorReport_Button"),
                () => GameUtil.SendFeedback2DingDing(errorContent, false)
            )
        );

    /// <summary>Stands in for a panel that can't be shown.</summary>
    public static void OpenErrorPanel() =>
        Open(new UIPanelData_CommonPopupSmall("", "???", UIBtnType.Green, "???"), ShowUIType.ReplaceFirst);

    /// <summary>
    /// The preset is given closeCB before confirmCB, the reverse of this method's own order. Both
    /// have the same type, so a swap would still compile.
    /// </summary>
    public static void OpenGeneralConfirmPanel(string title, string body, string btn_Label, Action? confirmCB, Action? closeCB) =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(title, body, btn_Label, true, closeCB, confirmCB),
            UILayer.PopupFront,
            ShowUIType.AddFirst,
            false
        );

    private static void Open(ModalDialogDefinition definition, ShowUIType showType = ShowUIType.RefreshSame, bool hideFirstUI = true) =>
        UIManager.Show(definition, UILayer.PopupFront, showType, hideFirstUI);
}
