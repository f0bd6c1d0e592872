namespace Zuvivi.Shop;

/// <summary>The older question about the daily pass, which starts the purchase itself.</summary>
public sealed class Component_ModalDailyPassConfirm : PackDialog, IModalDialog
{
    private PremiumCurrencyPackDefinition? m_premiumPackDef;

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        m_premiumPackDef = (definition as ModalDefinition_DailyPassConfirm)?.premiumPackDef;
        Fill(
            LocalizedText.Get("Dialogs/DailyPassConfirm_Title"),
            LocalizedText.Get("Dialogs/DailyPassConfirm_Body"),
            UIUtil.GetBillingIdPrice(m_premiumPackDef) ?? ""
        );
    }

    public override void Event_OkayClicked()
    {
        Close();
        Billing.TryMakePurchase(m_premiumPackDef);
        m_premiumPackDef = null;
    }

    public override void ClickCloseBtnEvent()
    {
        if (m_premiumPackDef is { } pack)
            Billing.Funnel(TQConsts.STORE_TYPE__IAP, TQConsts.STORE_FUNNEL_EVENT_TYPE__CANCEL, pack, Billing.FunnelScreen);
        Close();
    }
}
