namespace Zuvivi.Stores;

/// <summary>The last offer of a fund level's ticket. Declining it starts the next level.</summary>
public sealed class UIPanel_StarFundPopup : StarFundPanelBase
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_StarFundPopup";

    [Authored]
    private PackPriceButton buyBtn { get; set; } = null!;

    [Authored]
    private KitButton notBuyBtn { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        buyBtn.Button.SetClick(ClickBuyBtn);
        notBuyBtn.SetClick(ClickNotBuyBtn);
    }

    public override void OnShowBegin()
    {
        ShowHeader();
        midText.Text = string.Format(
            null,
            LocalizedText.Get("Script/StarFunddesc3"),
            Fund.GetCurrentLevelTotalPaidGem().ToThousandthString()
        );
        buyBtn.Show(Fund.GetStarFundPackDef(Fund.FundLevel));
        notBuyBtn.SetText(LocalizedText.Get("StarFund/Decline"));
        ShowRows<UI_StarFund_Card_Popup>("UI_StarFund_Card_Popup", static (card, row) => card.SetInfo(row));
    }

    public override void ClickCloseBtnEvent() => ClickNotBuyBtn();

    public void ClickBuyBtn() => Fund.TryBuyVIPTicket(fromPopup: true);

    public void ClickNotBuyBtn()
    {
        // A second click while it closes must not skip a level.
        if (!UIManager.IsFirstUI(Panel, out _))
            return;
        UIManager.Instance!.CloseUIPanel(this);
        Fund.SetNextLevel();
    }
}
