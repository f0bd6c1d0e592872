namespace Zuvivi.Ui;

/// <summary>A small popup with a title, a text and a button.</summary>
[Pending]
public sealed partial class UIPanelData_CommonPopupSmall(string titleStr, string bodyStr, UIBtnType uiBtnType, string btnTxt,
    Action? OKCallback = null, Action? cancelCallback = null) : ModalDialogDefinition
{
    public string titleStr = titleStr;
    public string bodyStr = bodyStr;
    public UIBtnType uiBtnType = uiBtnType;
    public string btnTxt = btnTxt;
    public Action? OKCallback = OKCallback;
    public Action? cancelCallback = cancelCallback;
}
