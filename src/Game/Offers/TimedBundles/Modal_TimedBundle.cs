namespace Zuvivi.Offers;

/// <summary>Sells the bundle of a locked chest, for gems or through the store. The chest hands it out afterwards.</summary>
public sealed class Modal_TimedBundle : OfferPackPanel, IModalDialog
{
    private const int GemStep = 100;
    private const int HeaderBadge = 3;

    private BundleData bundle = new();

    [Authored]
    private PackWorthBadge GenericDiscount { get; set; } = null!;

    [Authored]
    private SpriteWidget picture { get; set; } = null!;

    [Authored]
    private KitPrice gemPrice { get; set; } = null!;

    private bool IsForGems => bundle.Config.PurchaseType == BundlePurchaseType.GEM;

    private TimerData? OfferTimer => TimerService.Instance.GetTimer(bundle.ID);

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow);
        gemPrice.Button.SetClick(OnPurchase);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is UIPanelData_TimedBundle offer)
            bundle = offer.bundleData;
    }

    public int GetPremiumCostForTimedBundle() => bundle.Config.GemCost + GemStep * (TolmiraAppConfig.PREMIUM_TIMED_BUNDLE_CHESTS_STATE - 1);

    public PremiumCurrencyPackDefinition? GetCurrencyDefinition() =>
        PremiumCurrencyPackDefinition.GetDefinition(bundle.Config.PremiumPackID);

    public void OnPurchase()
    {
        if (UIManager.GetCurrentActiveUI() != this)
            return;
        if (!Game.CanMakePurchase)
        {
            Game.ShowDisabledMakePurchasePrompt();
        }
        else if (IsForGems)
        {
            Hide();
            PurchaseAndCreditTimedBundle(GetPremiumCostForTimedBundle());
        }
        else if (Billing.Ready)
        {
            Hide();
            Billing.TryMakePurchase(GetCurrencyDefinition());
        }
    }

    public void Hide() => ClickCloseBtnEvent();

    protected override void ClickBuyButton() => OnPurchase();

    protected override DateTime? Fill()
    {
        if (bundle.BundleItems.Count == 0 || OfferTimer is not { } running)
            return null;
        var rewards = bundle.BundleItems.ConvertAll(item => new GiftReward
        {
            name = item.Type == BundleItemType.GEM ? "gems" : item.BundleItemID,
            num = item.Amount,
        });
        ShowPack("Script/TimeChest_Tittle", rewards, IsForGems ? null : GetCurrencyDefinition());
        GenericDiscount.Show(NumberText.Percent($"{TimeChestManager.GetBundleDiscount(bundle.ID)}"));
        picture.SpriteName = bundle.Type == BundleType.STARTER_BUNDLE ? "pack_welcome" : "pack_star_chest";
        btn_Buy.Object.SetActive(!IsForGems);
        gemPrice.Object.SetActive(IsForGems);
        gemPrice.Show(CurrencyID.Premium, GetPremiumCostForTimedBundle());
        BlackFridayManager.Instance.CreateBFLogo(title.Object, !IsForGems, HeaderBadge, new Vector3(350, -80, 0));
        return running.GetEndDate();
    }

    private void PurchaseAndCreditTimedBundle(int cost)
    {
        // Only a chest with a pack in the catalog can be unlocked, so nothing is charged for any other.
        if (PremiumCurrencyPackDefinition.GetDefinition(bundle.ID) is not { IsTimedBundle: true } pack)
        {
            Session.Log.Error("The catalog has no timed bundle of the id " + bundle.ID);
            return;
        }
        double remaining = OfferTimer?.RemainingTime ?? 0;
        if (!Currencies.CanAfford(CurrencyID.Premium, cost))
        {
            QVAnalyticsHelper.SendTimedBundleEvent("timed_bundle", "purchase_fail", pack.SaveID, remaining);
            Currencies.ShowNotEnoughPremiumCurrency();
            return;
        }
        using (QVSaveLoad.Together())
        {
            Currencies.Charge(CurrencyID.Premium, cost, "timedBundle_" + pack.SaveID);
            ShopSaveManager.PurchasedTimedBundleChest(pack.SaveID);
        }
        Billing.UnlockTimedBundle(pack);
    }
}
