namespace Zuvivi.Offers;

/// <summary>The shop in which the player assembles a pack of nests. Nothing opens it at present.</summary>
public sealed class UIPanel_AutoChooseShop : PopupUIBase
{
    [Authored]
    private Label title { get; set; } = null!;

    [Authored]
    private AutoChooseSelection selection { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(_uiPriority, UITweenSpeed.Immediate);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnRefresh() => QVAnalyticsHelper.AdjustEventTrack("open_choose_shop");

    public override void OnShowBegin()
    {
        title.Text = LocalizedText.Get("SuperMarket/Title");
        selection.RefreshCurrentSellectItem();
    }
}
