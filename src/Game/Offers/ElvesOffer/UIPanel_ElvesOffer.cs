namespace Zuvivi.Offers;

/// <summary>Offers one pack of elves and gems.</summary>
public sealed class UIPanel_ElvesOffer : ElvesOfferPanel, IModalDialog
{
    private const int MostItemsBesideGems = 4;

    private PremiumCurrencyPackDefinition? m_packDefinition;
    private Action? closeCB;

    [Authored]
    private Label body { get; set; } = null!;

    [Authored]
    private PackContents elvesOfferItemList { get; set; } = null!;

    [Authored]
    private StorePriceQuery cost { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        cost.Price.Button.SetClick(ClickBuyBtn);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        var data = definition as UIPanelData_ElvesOffer;
        m_packDefinition = data?.PackDef;
        closeCB = m_packDefinition is null ? null : data!.CloseCB;
        countDownLabel.Object.SetActive(data is { PackDef: not null, HasCountDown: true });
        if (m_packDefinition is not null)
            QVAnalyticsHelper.SendHomepackUserPackageClick(m_packDefinition.SaveID, m_packDefinition.BillingID);
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        body.Text = LocalizedText.Get("Dialogs/DailyPack_MysteryOffer_Body");
        var items = m_packDefinition is null ? [] : ItemsOf(m_packDefinition);
        int gems = items.Count <= MostItemsBesideGems ? m_packDefinition?.NumberOfGems ?? 0 : 0;
        elvesOfferItemList.Show([.. PackUtil.WithGems([], gems), .. items], smallestAmountShown: 2);
        cost.Ask(m_packDefinition, showTitle: ShowTitle);
    }

    public void ClickBuyBtn()
    {
        if (m_packDefinition is null || !Billing.Ready)
            base.ClickCloseBtnEvent();
        else
            Buy(m_packDefinition);
    }

    public override void ClickCloseBtnEvent() => (closeCB ?? base.ClickCloseBtnEvent)();
}
