namespace Zuvivi.BattlePass;

/// <summary>Points at the shop when the time of a challenge runs short for the first time.</summary>
public sealed class Modal_ChallengeShopTutorial : PopupUIBase, IModalDialog
{
    [Authored]
    private SceneObject btn_Shop { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Immediate);
    }

    public void InitFromDefinition(ModalDialogDefinition definition) { }

    protected override void OnLateFrame()
    {
        if (CommonUISystem.Instance?.mainPanel.OrNone()?.UberShopButton is { } shop)
            btn_Shop.Position = shop.Position;
    }

    public override void BackPressed() => OnShopTutorialButtonPressed();

    [Authored]
    public void OnShopTutorialButtonPressed()
    {
        ClickCloseBtnEvent();
        UberShopSystem.OpenUberShop(ShowUIType.AddFirst);
        QVAnalyticsHelper.SendStoreFunnelEvent(
            TQConsts.STORE_TYPE__SHOP,
            TQConsts.STORE_FUNNEL_EVENT_TYPE__STORE_OPEN,
            null,
            -1,
            "in_game"
        );
    }
}
