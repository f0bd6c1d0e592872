namespace Zuvivi.Shop;

/// <summary>Sells the item in a glass case for gems or for videos, until the case's time is over.</summary>
public sealed class Modal_ProgressionDupeOffer : PopupUIBase, IModalDialog
{
    private Offer? offer;
    private int shownSeconds;

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private KitIcon itemIcon { get; set; } = null!;

    [Authored]
    private Label itemName { get; set; } = null!;

    [Authored]
    private Label description { get; set; } = null!;

    [Authored]
    private Label buyLabel { get; set; } = null!;

    [Authored]
    private KitBar countdown { get; set; } = null!;

    [Authored]
    private KitPrice purchaseButton { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not UIPanelData_ProgressionDupeOffer data || MatchObjectDefinition.GetDefinition(data.itemInCase) is not { } item)
            return;
        offer = new Offer(data.glassCase, QVProgressionDupeController.GetDupeId(data.glassCase), item);
        shownSeconds = -1;
        window.SetTitle(LocalizedText.Get("Dialogs/ProgressionDupe_Title"));
        itemIcon.ShowReward(item.TemplateName);
        itemName.Text = $"{item.Name} {item.GetVisibleLevelTextShortParenthetical()}".TrimEnd();
        description.Text = LocalizedText.Get("Dialogs/ProgressionDupe_TimerLabel");
        buyLabel.Text = LocalizedText.Get("Dialogs/ProgressionDupe_BuyLabel");
        // While no video can play, a case that has a gem price too is sold for that.
        if (item.m_spacePotADCount > 0 && (offer.Gems < 1 || AdManager.CanShowAD_Normal(AdManager.ADTag.SpacePot)))
        {
            ShowVideos(offer);
            purchaseButton.Button.SetClick(OnClickADBtn);
        }
        else
        {
            purchaseButton.Show(CurrencyID.Premium, offer.Gems);
            purchaseButton.Button.SetClick(OnPurchase);
        }
    }

    public void OnPurchase()
    {
        if (offer is not { IsOpen: true } bought)
            return;
        if (!Currencies.CanAfford(CurrencyID.Premium, bought.Gems))
        {
            Currencies.ShowNotEnoughPremiumCurrency();
            return;
        }
        using var save = QVSaveLoad.Together();
        Currencies.Charge(CurrencyID.Premium, bought.Gems, "progressionDupe_" + bought.Item.TemplateName);
        GetLoot(bought, "UnlockSpacePot_Gem");
    }

    public void OnClickADBtn()
    {
        if (offer is not { IsOpen: true } watched)
            return;
        AdManager.PlayAd(AdManager.ADTag.SpacePot, () =>
        {
            if (!watched.IsOpen)
                return;
            using var save = QVSaveLoad.Together();
            SpacePotADTimesRecorder.Instance.UpdateWatchADTimes(watched.TimerId);
            ShowVideos(watched);
            if (watched.Videos >= watched.Item.m_spacePotADCount)
                GetLoot(watched, "UnlockSpacePot_AD");
        });
    }

    protected override void OnFrame()
    {
        if (offer is null || !isShowUI)
            return;
        var timer = TimerService.Instance.GetTimer(offer.TimerId);
        if (!offer.Case.Exists() || timer is { Status: EnumTimerStatus.EXPIRED })
        {
            offer = null;
            ClickCloseBtnEvent();
        }
        else if (timer is not null && shownSeconds != (int)timer.RemainingTime)
        {
            shownSeconds = (int)timer.RemainingTime;
            countdown.Show((float)(timer.RemainingTime / timer.Duration), UIUtil.GetFormatTime(shownSeconds).SpaceUnits());
        }
    }

    private void ShowVideos(Offer shown) =>
        purchaseButton.Show(
            "icon_video",
            shown.Item.m_spacePotADCount > 1
                ? NumberText.Of($"{shown.Videos}/{shown.Item.m_spacePotADCount}")
                : LocalizedText.Get("GemShop/Watch")
        );

    private void GetLoot(Offer bought, string analyticsEvent)
    {
        offer = null;
        ClickCloseBtnEvent();
        ShopSaveManager.PurchasedProgressionDupe(bought.TimerId);
        bought.Case.Deselect();
        var cracked = MatchObjectDefinition.GetDefinition(QVProgressionDupeController.GetTemplateForWidthAndHeight(bought.Item, true));
        if (bought.Case.DestroyAndReplaceWith(cracked, wasConstructed: false) is { } made)
        {
            made.UpdateZ(force: true);
            made.CustomLootBundle.AddLoot(bought.Item.TemplateName);
        }
        TimerService.Instance.StopTimer(bought.TimerId);
        TimerService.Instance.RemoveTimer(bought.TimerId);
        QVAnalyticsHelper.TrackSimpleEvent(analyticsEvent, bought.Item.TemplateName);
    }

    private sealed record Offer(DrawnObject Case, string TimerId, MatchObjectDefinition Item)
    {
        public int Gems => Item.GetDupeCostGems(Game.InAnEventArea);

        public int Videos => SpacePotADTimesRecorder.Instance.GetWatchADTimes(TimerId);

        public bool IsOpen => Case.Exists() && !ShopSaveManager.HasPurchasedProgressionDupe(TimerId);
    }
}
