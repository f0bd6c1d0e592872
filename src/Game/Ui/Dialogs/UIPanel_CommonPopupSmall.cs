/*
 * Shows a popup whose main button holds either a word or a price, and decides from the definition
 * which clicks act and which close it. InitFromDefinition fills the widgets and keeps the
 * definition, which the click methods read again later. The background mask leads to the same
 * method as the close button, so both obey the same flags.
 */
namespace Zuvivi.Ui;

/// <summary>The small popup with one button, which may be a price.</summary>
public sealed class UIPanel_CommonPopupSmall : PopupUIBase, IModalDialog
{
    /// <summary>
    /// Kept whole, so callbacks or flags changed on the definition later still affect clicks,
    /// though the widgets aren't redrawn. Until it is set, clicks do nothing.
    /// </summary>
    private UIPanelData_CommonPopupSmall? smallDef;

    [Authored]
    public Button? mainBtn { get; set; }

    [Authored]
    public Button? closeBtn { get; set; }

    /// <summary>The button's inside when it shows a price.</summary>
    [Authored]
    public SceneObject? currencyContainer { get; set; }

    [Authored]
    public Component_DrawnObjectIcon? currencyDrawnObjectIcon { get; set; }

    [Authored]
    public Label? currencyCountLabel { get; set; }

    /// <summary>The button's inside when it shows a word.</summary>
    [Authored]
    public Label? simpleLabel { get; set; }

    [Authored]
    public Label? titleLabel { get; set; }

    /// <summary>Hidden when the popup has no title.</summary>
    [Authored]
    public SceneObject? titleRibbon { get; set; }

    [Authored]
    public Label? bodyLabel { get; set; }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtn);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not UIPanelData_CommonPopupSmall popup)
            return;
        smallDef = popup;
        titleLabel.SetText(popup.titleStr);
        titleRibbon.TrySetActive(popup.titleStr.Length > 0);
        bodyLabel.SetText(popup.bodyStr);
        currencyContainer.TrySetActive(popup.isCurrency);
        simpleLabel.TrySetActive(!popup.isCurrency);
        if (popup.isCurrency)
            ShowCurrency(UIUtil.GetCurrencyTemplateByCurrencyID(popup.currencyID));
        ShowButton(popup);
        closeBtn.TrySetActive(!popup.isDeleteCancel);
        mainBtn.TrySetActive(!popup.isDeleteOK);
    }

    /// <summary>A popup that can't be closed stays open, and its action runs each time.</summary>
    [Authored]
    public void ClickMainBtn()
    {
        // Also rejects a null definition, because a property pattern doesn't match null.
        if (smallDef is not { isDeleteOK: false } popup)
            return;
        popup.OKCallback?.Invoke();
        // Two flags keep it open: isDeleteCancel, and manualClosePanel, which leaves closing to
        // the caller.
        if (!popup.isDeleteCancel && !popup.manualClosePanel)
            ClickCloseBtnEvent();
    }

    [Authored]
    public void ClickCloseBtn()
    {
        // With isDeleteCancel set, a tap on the mask ends here too: no callback, no closing.
        if (smallDef is not { isDeleteCancel: false } popup)
            return;
        popup.cancelCallback?.Invoke();
        if (!popup.manualClosePanel)
            ClickCloseBtnEvent();
    }

    private void ShowCurrency(string template)
    {
        // An empty template name hides the icon, while the price text is still set.
        currencyDrawnObjectIcon.TrySetActive(template.Length > 0);
        if (template.Length > 0 && currencyDrawnObjectIcon.Exists())
            DrawnObject.CreateIcon_ForUI(template, currencyDrawnObjectIcon, false);
    }

    private void ShowButton(UIPanelData_CommonPopupSmall popup)
    {
        // Sizes fold into their colour, so Red_Big looks like Red. A type not named here, such as
        // Blue_WithGem, becomes Green.
        var look = popup.uiBtnType switch
        {
            UIBtnType.Red or UIBtnType.Red_Big or UIBtnType.Red_Small => UIBtnType.Red,
            UIBtnType.Blue or UIBtnType.Blue_Big or UIBtnType.Blue_Small => UIBtnType.Blue,
            _ => UIBtnType.Green,
        };
        if (mainBtn.Exists())
            mainBtn.NormalSprite = UIUtil.GetUIBtnSpriteName(look);
        // Only the label in use gets the text and effect colour; the other keeps its old ones.
        var label = popup.isCurrency ? currencyCountLabel : simpleLabel;
        label.SetText(popup.btnTxt);
        if (label.Exists())
            label.EffectColor = UIUtil.GetUIBtnLabelEffectColor(look);
    }
}
