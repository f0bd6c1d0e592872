using System.Collections;

namespace Zuvivi.Hud;

// Celebrations and confirmations that scene controls may ask for.
public sealed partial class InLevel_UIEventHandler
{
    private const int StarsForShowcase = 65;
    private const string ShowcaseShown = "has_legendary_showcase_shown";

    public static void CheckToShowLegendaryShowcase()
    {
        if (LevelDataManager.TotalStarsEarned < StarsForShowcase || QVServices.GetDB.GetBool(ShowcaseShown))
            return;
        CommonUISystem.Instance!.LegendaryItemsShowcase.TrySetActive(true);
        QVServices.GetDB.SetBool(ShowcaseShown, true, flush: true);
        QVAnalyticsHelper.SendZenShowcaseEvent();
    }

    public static void ShowDailyPassConfirmation(PremiumCurrencyPackDefinition pack) => UIManager.Show(
        new ModalDefinition_DailyPassConfirm_v2(pack, LocalizedText.Get("Dialogs/DailyPassConfirm_Title"), LocalizedText.Get("Dialogs/DailyPassConfirm_Body"),
            LocalizedText.Get("Dialogs/IAP_Bonus_Objects"), UIBtnType.Blue, UIUtil.GetBillingIdPrice(pack),
            () => Billing.TryMakePurchase(pack), () => Billing.Funnel(TQConsts.STORE_TYPE__IAP, TQConsts.STORE_FUNNEL_EVENT_TYPE__CANCEL, pack, Billing.FunnelScreen)),
        UILayer.PopupNear, hideFirstUI: false);

    public static IEnumerator Co_PlayZereFireworks()
    {
        PlayFirework(Vector3.Zero);
        for (int i = 0; i < 2; i++)
        {
            yield return Wait.Seconds(Globals.Random(0.2f, 0.4f));
            if (!Game.InLevelOrHome)
                yield break;
            PlayFirework(new Vector3(Globals.Random(-2f, 2f), Globals.Random(-1f, 3f), 0));
        }
    }

    private static void PlayFirework(Vector3 offset)
    {
        if (Globals.CreateFromTemplate("FireworksFX") is { } firework)
            firework.Position += offset;
        AudioManager.Play(AudioManager.SFX_Bundle_ZereAppear_Fireworks, BundlePlayTypeID.Random);
    }
}
