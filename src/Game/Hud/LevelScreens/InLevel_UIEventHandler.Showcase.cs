namespace Zuvivi.Hud;

// Celebrations and confirmations that scene controls may ask for.
public sealed partial class InLevel_UIEventHandler
{
    private const int StarsForShowcase = 65;
    private const string ShowcaseShown = "has_legendary_showcase_shown";

    public static void ShowDailyPassConfirmation(PremiumCurrencyPackDefinition pack) =>
        UIManager.Show(
            new ModalDefinition_DailyPassConfirm_v2(
                pack,
                LocalizedText.Get("Dialogs/DailyPassConfirm_Title"),
                LocalizedText.Get("Dialogs/DailyPassConfirm_Body"),
                LocalizedText.Get("Dialogs/IAP_Bonus_Objects"),
                UIBtnType.Blue,
                UIUtil.GetBillingIdPrice(pack),
                () => Billing.TryMakePurchase(pack),
                () => Billing.Funnel(TQConsts.STORE_TYPE__IAP, TQConsts.STORE_FUNNEL_EVENT_TYPE__CANCEL, pack, Billing.FunnelScreen)
            ),
            UILayer.PopupNear,
            hideFirstUI: false
        );
}
