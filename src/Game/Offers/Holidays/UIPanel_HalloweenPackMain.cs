namespace Zuvivi.Offers;

/// <summary>Sells the next of today's Halloween packs.</summary>
public sealed class UIPanel_HalloweenPackMain : OfferPackPanel
{
    [Authored]
    private Label subTitle { get; set; } = null!;

    [Authored]
    private SceneObject toggle_forbid_isOn { get; set; } = null!;

    [Authored]
    private Label label_forbidTxt { get; set; } = null!;

    private static HalloweenPackManager Offer => HalloweenPackManager.Instance;

    private static PremiumCurrencyPackDefinition? Pack => Offer.GetPackDefinition(Offer.GetHighestPayState(), Offer.GetPackLevel());

    protected override event Action? Changed
    {
        add => Offer.OnChangePack += value;
        remove => Offer.OnChangePack -= value;
    }

    public override void OnShowBegin()
    {
        LifeCycleMgr.Instance.RegisterEvent(ActionType.OnNewDayStart, ClickCloseBtnEvent);
        base.OnShowBegin();
    }

    public override void OnHideBegin()
    {
        base.OnHideBegin();
        LifeCycleMgr.Instance.UnRegisterEvent(ActionType.OnNewDayStart, ClickCloseBtnEvent);
    }

    [Authored]
    public void OnClickForbidBtn()
    {
        HalloweenPackManager.IsMutedToday = !HalloweenPackManager.IsMutedToday;
        toggle_forbid_isOn.SetActive(HalloweenPackManager.IsMutedToday);
        QVSaveLoad.SavePlayerData();
    }

    protected override DateTime? Fill()
    {
        int level = Offer.GetPackLevel();
        if (Offer.currentConfig is not { } day || day.GetRewardList(Offer.GetHighestPayState(), level) is not { Count: > 0 } rewards)
            return null;
        ShowPack(
            level switch
            {
                1 => "UI/Halloween/Pack_1",
                2 => "UI/Halloween/Pack_2",
                _ => "UI/Halloween/Pack_3",
            },
            rewards,
            Pack
        );
        subTitle.Text = LocalizedText.Get("UI/Halloween/Pack_4");
        label_forbidTxt.Text = LocalizedText.Get("Script/today_not_show");
        toggle_forbid_isOn.SetActive(HalloweenPackManager.IsMutedToday);
        return day.End;
    }

    protected override void ClickBuyButton() => Billing.TryMakePurchase(Pack);
}
