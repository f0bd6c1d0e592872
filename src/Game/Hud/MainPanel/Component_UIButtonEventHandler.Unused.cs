namespace Zuvivi.Hud;

/// <summary>Click handlers that HUD templates may bind their buttons to.</summary>
public sealed class Component_UIButtonEventHandler : Component
{
    private const int PowerForLandGoal = 4;

    // Empty by design: the tabbed shop has taken the place of these three.
    [Authored]
    public void BuildButton_Pressed() { }

    [Authored]
    public void ShopButton_Pressed() { }

    [Authored]
    public void EggShopButton_Pressed() { }

    [Authored]
    public void EggBankButton_Pressed() => InLevel_UIEventHandler.ShowEggBank();

    [Authored]
    public void ZuviviBookButton_Pressed() => InLevel_UIEventHandler.ShowZuviviBook();

    [Authored]
    public void UberShop_Buton_Pressed() => CommonUISystem.Instance!.mainPanel!.ClickShopBtn();

    [Authored]
    public void Event_TimedOffer_Pressed()
    {
        QVAnalyticsHelper.SendStoreFunnelEvent(
            TQConsts.STORE_TYPE__EVENT_OFFER,
            TQConsts.STORE_FUNNEL_EVENT_TYPE__STORE_OPEN,
            null,
            -1,
            "event"
        );
        InLevel_UIEventHandler.OpenEventTimedOffer();
    }

    [Authored]
    public void Land2TimedOffer_Pressed()
    {
        QVAnalyticsHelper.SendStoreFunnelEvent(
            TQConsts.STORE_TYPE__PREMIUM_LAND_2C,
            TQConsts.STORE_TYPE__PREMIUM_LAND_2C,
            null,
            -1,
            "event"
        );
        PremiumLandManager.ShowPremiumLand2TimedOffer(DrawnObject.TotalZuviviPower > PowerForLandGoal);
    }

    [Authored]
    public void BoosterShovel_Pressed() => RetiredCompetitionWidget.Report();

    [Authored]
    public void BoosterBomb_Pressed() => RetiredCompetitionWidget.Report();

    [Authored]
    public void BoosterSwapper_Pressed() => RetiredCompetitionWidget.Report();
}
