/*
 * Shows one item's icon, title and description from a definition, with a single button that closes
 * the panel. InitFromDefinition fills it and stores how to close; the button and the background
 * mask then share ClickBtn.
 */
namespace Zuvivi.Ui;

/// <summary>An item with its name, level, power and what it is for.</summary>
public sealed class UIPanel_DrawnObjectInfo : PopupUIBase, IModalDialog
{
    private bool closeWIthShowLastUI;

    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private Label descLabel { get; set; } = null!;

    [Authored]
    private Button btn { get; set; } = null!;

    [Authored]
    private Label btnLabel { get; set; } = null!;

    [Authored]
    private Component_DrawnObjectIcon drawnObjectIcon { get; set; } = null!;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickBtn);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not UIPanelData_DrawnObjectInfo info)
            return;
        closeWIthShowLastUI = info.closeWithShowLastUI;
        titleLabel.Text = info.title;
        descLabel.Text = info.desc;
        btn.NormalSprite = UIUtil.GetUIBtnSpriteName(info.btnType);
        btnLabel.Text = info.btnLabel;
        // The three green looks take the blue label effect; any other type uses its own.
        btnLabel.EffectColor = UIUtil.GetUIBtnLabelEffectColor(
            info.btnType is UIBtnType.Green or UIBtnType.Green_Big or UIBtnType.Green_Small ? UIBtnType.Blue : info.btnType
        );
        // An empty name removes the icon, so a panel filled again doesn't keep the last item.
        // Otherwise an icon is made for the name, and if it is a creature its base animations are
        // turned off.
        if (info.templateName.Length == 0)
            drawnObjectIcon.DestroyDrawnObject();
        else if (DrawnObject.CreateIcon_ForUI(info.templateName, drawnObjectIcon, false) is Being creature)
            Tween.DisableBaseAnims(creature);
    }

    [Authored]
    public void ClickBtn() => UIManager.Instance?.CloseUIPanel(this, closeWIthShowLastUI);
}
