/*
 * Carries the texts, button types and callbacks of a two-button popup. The constructor's values
 * initialise public fields, which can still be changed afterwards; either callback may be left
 * null.
 */
namespace Zuvivi.Ui;

/// <summary>A small popup with two buttons.</summary>
[Pending]
public sealed partial class UIPanelData_CommonPopupDoubleBtn(string titleStr, string bodyStr, UIBtnType leftType, string leftText, UIBtnType rightType, string rightText,
    Action? leftCallback = null, Action? rightCallback = null) : ModalDialogDefinition
{
    public string titleStr = titleStr;
    public string bodyStr = bodyStr;
    public UIBtnType leftType = leftType;
    public string leftText = leftText;
    public UIBtnType rightType = rightType;
    public string rightText = rightText;
    public Action? leftCallback = leftCallback;
    public Action? rightCallback = rightCallback;
}
