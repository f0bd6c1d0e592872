/*
 * Opens a panel by template on the popup layer, without hiding the first one, and then hands it
 * its data.
 */
namespace Zuvivi.Ui;

// Dialogs that are opened by their template and then filled.
public static partial class UIUtil
{
    public static void OpenConfirmPurchasePanel(GenericConfirmPuchaseData data) =>
        OpenToFill<UIPanel_GenericConfirmPurchase>("UIPanel_GenericConfirmPurchase")?.SetInfo(data);

    public static void ShowMultiObjPanel(DialogWithMultiObjData data) =>
        OpenToFill<UIPanel_DialogWithMultiObj>("UIPanel_DialogWithMultiObj")?.SetInfo(data);

    private static T? OpenToFill<T>([Names(ContentKind.Panel)] string template)
        where T : PopupUIBase
    {
        var panel = UIManager.Instance?.OpenUIPanel(template, UILayer.Popup, ShowUIType.AddFirst, false);
        // A panel of another type is closed again, and the caller gets null, which skips its
        // SetInfo.
        if (panel is not T)
            panel?.ClickCloseBtnEvent();
        return panel as T;
    }
}
