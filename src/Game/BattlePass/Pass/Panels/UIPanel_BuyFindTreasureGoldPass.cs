namespace Zuvivi.BattlePass;

/// <summary>A dialog with the gold pass or a task as its picture, and a price or a plain button.</summary>
public sealed class UIPanel_BuyFindTreasureGoldPass : PopupUIBase, IModalDialog
{
    private UIPanelData_BuyFindTreasureGoldPass? data;

    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private Label bodyDesc { get; set; } = null!;

    [Authored]
    private KitButton blueBtn { get; set; } = null!;

    [Authored]
    private KitButton greenBtn { get; set; } = null!;

    [Authored]
    private SceneObject missionSpriteGO { get; set; } = null!;

    [Authored]
    private SceneObject goldPassIconGO { get; set; } = null!;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        blueBtn.SetClick(ClickBuyBtn);
        greenBtn.SetClick(ClickBuyBtn);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not UIPanelData_BuyFindTreasureGoldPass dialog)
            return;
        data = dialog;
        (titleLabel.Text, bodyDesc.Text) = (dialog.titleStr, dialog.bodyStr);
        blueBtn.SetText(dialog.costStr);
        bool showsPass = dialog.isShowGoldPassCost || dialog.isShowGoldPassInfo;
        if (!showsPass && !dialog.isShowMission)
            return;
        blueBtn.Object.SetActive(dialog.isShowGoldPassCost);
        greenBtn.Object.SetActive(!dialog.isShowGoldPassCost);
        goldPassIconGO.SetActive(showsPass);
        missionSpriteGO.SetActive(!showsPass);
    }

    public void ClickBuyBtn()
    {
        base.ClickCloseBtnEvent();
        data?.buyCB?.Invoke();
    }

    public override void ClickCloseBtnEvent()
    {
        data?.quitCB?.Invoke();
        base.ClickCloseBtnEvent();
    }
}
