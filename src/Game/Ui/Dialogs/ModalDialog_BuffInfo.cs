/*
 * Shows a buff's item and texts with its percentage before and after. InitPanel wires the close
 * button and the background mask to the same handler. InitFromDefinition copies the definition
 * into the widgets and keeps closeWithShowLastUI, which the handler later passes to UIManager when
 * it closes the panel.
 */
using System.Globalization;

namespace Zuvivi.Ui;

/// <summary>A buff with its old and its new percentage.</summary>
public sealed class ModalDialog_BuffInfo : PopupUIBase, IModalDialog
{
    private bool closeWithShowLastUI;

    [Authored]
    public SceneObject closeBtn { get; set; } = null!;

    [Authored]
    public Label titleLabel { get; set; } = null!;

    [Authored]
    public Label descLabel { get; set; } = null!;

    [Authored]
    public Component_DrawnObjectIcon drawnContainer { get; set; } = null!;

    [Authored]
    public Label oldLabel { get; set; } = null!;

    [Authored]
    public Label newLabel { get; set; } = null!;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetTweenTime(UITweenSpeed.Slow);
        isGenerialPopup = true;
        closeBtn.OnClick(ClickCloseBtnEvent);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        // Another kind of definition leaves the labels, the item and the close flag untouched.
        if (definition is not ModalDefinition_BuffInfo buff)
            return;
        closeWithShowLastUI = buff.closeWithShowLastUI;
        oldLabel.Text = Percent(buff.oldCount);
        newLabel.Text = Percent(buff.newCount);
        titleLabel.Text = buff.title;
        descLabel.Text = buff.desc;
        DrawnObject.CreateIcon_ForUI(buff.spriteName, drawnContainer, anchorToBottomOfBounds: false);

        // The invariant culture keeps the decimal separator a dot in every language: 12.5 becomes
        // "+12.5" before NumberText.Percent gets it.
        static string Percent(float count) => NumberText.Percent(string.Create(CultureInfo.InvariantCulture, $"+{count}"));
    }

    /// <summary>
    /// Does nothing while there is no UIManager.
    /// </summary>
    public override void ClickCloseBtnEvent() => UIManager.Instance?.CloseUIPanel(this, closeWithShowLastUI);
}
