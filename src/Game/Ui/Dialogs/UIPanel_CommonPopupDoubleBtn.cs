/*
 * Fills a two-button popup from its definition and runs one callback for whichever way the player
 * leaves it. InitPanel wires the background mask to the close action, InitFromDefinition copies
 * texts, looks and callbacks, and each click goes through CloseAfter. InitFromDefinition has to
 * come before a click, since the callback fields are null until then and the panel would just
 * close.
 */
namespace Zuvivi.Ui;

/// <summary>The small popup with two buttons.</summary>
public sealed class UIPanel_CommonPopupDoubleBtn : PopupUIBase, IModalDialog
{
    private Action? btnLeftCallback;
    private Action? btnRightCallback;
    private Action? closeCallback;

    [Authored]
    public Button? btnLeft { get; set; }

    [Authored]
    public Label? btnLeftLabel { get; set; }

    [Authored]
    public Button? btnRight { get; set; }

    [Authored]
    public Label? btnRightLabel { get; set; }

    [Authored]
    public Label? titleLabel { get; set; }

    [Authored]
    public Label? bodyLabel { get; set; }

    /// <summary>Stands on the right button when it takes gems.</summary>
    [Authored]
    public SpriteWidget? gemSprite { get; set; }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        _bgMaskBtn.OnClick(ClickCloseBtn);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        // A definition of another type is ignored, and the panel keeps what it showed before.
        if (definition is not UIPanelData_CommonPopupDoubleBtn popup)
            return;
        titleLabel.SetText(popup.titleStr);
        bodyLabel.SetText(popup.bodyStr);
        (btnLeftCallback, btnRightCallback, closeCallback) = (popup.btnLeftCallback, popup.btnRightCallback, popup.closeCallback);
        Show(btnLeft, btnLeftLabel, popup.btnLeftType, popup.btnLeftTxt);
        Show(btnRight, btnRightLabel, popup.btnRightType, popup.btnRightTxt);
        // Set both ways, so a panel filled again without the gem look loses the sprite.
        gemSprite.TrySetActive(popup.btnRightType == UIBtnType.Blue_WithGem);
    }

    [Authored]
    public void ClickBtnLeft() => CloseAfter(btnLeftCallback);

    [Authored]
    public void ClickBtnRight() => CloseAfter(btnRightCallback);

    [Authored]
    public void ClickCloseBtn() => CloseAfter(closeCallback);

    /// <summary>
    /// Runs the action while the panel is still open, then asks it to close. A null action only
    /// closes. The left and right buttons don't run closeCallback.
    /// </summary>
    private void CloseAfter(Action? action)
    {
        action?.Invoke();
        ClickCloseBtnEvent();
    }

    private static void Show(Button? button, Label? label, UIBtnType look, string text)
    {
        if (button.Exists())
            button.NormalSprite = UIUtil.GetUIBtnSpriteName(look);
        label.SetText(text);
        if (label.Exists())
            label.EffectColor = UIUtil.GetUIBtnLabelEffectColor(look);
    }
}
