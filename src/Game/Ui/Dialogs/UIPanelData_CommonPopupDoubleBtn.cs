/*
 * Carries the texts, looks and callbacks of a two-button popup from its caller to
 * UIPanel_CommonPopupDoubleBtn, which copies them when it is initialised, so changes made after
 * that don't reach the open panel.
 */
namespace Zuvivi.Ui;

/// <summary>A small popup with two buttons of any look.</summary>
public sealed class UIPanelData_CommonPopupDoubleBtn(
    string title,
    string body,
    UIBtnType btnLeftType,
    string btnLeftTxt,
    UIBtnType btnRightType,
    string btnRightTxt,
    Action? btnLeftCallback = null,
    Action? btnRightCallback = null,
    Action? closeCallback = null
) : ModalDialogDefinition("UIPanel_CommonPopupDoubleBtn")
{
    public string titleStr { get; set; } = title;

    public string bodyStr { get; set; } = body;

    public UIBtnType btnLeftType { get; set; } = btnLeftType;

    public string btnLeftTxt { get; set; } = btnLeftTxt;

    /// <summary>
    /// Blue_WithGem here also turns on the panel's gem sprite; the left type has no such effect.
    /// </summary>
    public UIBtnType btnRightType { get; set; } = btnRightType;

    public string btnRightTxt { get; set; } = btnRightTxt;

    public Action? btnLeftCallback { get; set; } = btnLeftCallback;

    public Action? btnRightCallback { get; set; } = btnRightCallback;

    public Action? closeCallback { get; set; } = closeCallback;
}
