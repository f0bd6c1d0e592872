namespace Zuvivi.Shop;

/// <summary>Sells three of the day's goods on the HUD, and the mystery good once the others are sold out.</summary>
public sealed class Icon_TimedShop : Component
{
    private ShopPurchase? purchase;
    private bool wasAllowed;

    /// <summary>All that shows; its cards are the slots.</summary>
    [Authored]
    private SceneObject goods { get; set; } = null!;

    [Authored]
    private KitButton collectFreeCardBtn { get; set; } = null!;

    private static List<TimedShopMenu_ItemDefinition?> Offers => Component_TimedShopMenu.smartTimedShopIds;

    private static bool IsAllowed =>
        Component_TimedShopMenu.IsEnabled && Game.InAHomeArea && !Game.NoPurchaseModeOn && !UI_TutorManager.Instance.IsTutoring();

    public void RefreshAllItems()
    {
        wasAllowed = IsAllowed;
        bool isMystery = Component_TimedShopMenu.IsMysteryItemUnlocked() && Offers.Count > Component_TimedShopMenu.MysterySlot;
        var mystery = isMystery ? Offers[Component_TimedShopMenu.MysterySlot] : null;
        goods.SetActive(wasAllowed && (!isMystery || mystery is { HasSalesLeft: true, ObjectDef: not null }));
        if (!goods.Active)
            return;
        collectFreeCardBtn.SetActive(isMystery);
        collectFreeCardBtn.SetText(LocalizedText.FreeExclamation);
        collectFreeCardBtn.SetClick(() => TryBuy(mystery));
        foreach (var (index, slot) in goods.GetAllBelow<Icon_TimedShop_Slot>(includeInactive: true).Index())
        {
            // The first offer of the day is left to the shop.
            var offer = isMystery ? mystery : Offers.ElementAtOrDefault(index + 1);
            slot.SetActive(!isMystery || index == 0);
            if (slot.Object.Active)
                slot.Show(offer, showsPrice: !isMystery, () => TryBuy(offer));
        }
    }

    // Lessons, no-purchase mode and the quest ship's arrival don't notify the HUD.
    protected override void OnFrame()
    {
        if (wasAllowed == IsAllowed)
            return;
        RefreshAllItems();
        Currencies.UpdateShopPips();
    }

    private void TryBuy(TimedShopMenu_ItemDefinition? offer)
    {
        if (offer is not { ObjectDef: not null, Entry: { IsSoldOut: false } entry } || purchase is { IsInProgress: true })
            return;
        purchase = new ShopPurchase(offer, offer.GetCurrentCost(), "shop");
        purchase.Begin(confirmed =>
        {
            // Midnight may have replaced the goods while the confirmation was open.
            if (offer.Entry == entry)
                CompletePurchase(offer, confirmed);
        });
    }

    private void CompletePurchase(TimedShopMenu_ItemDefinition offer, ShopPurchase confirmed)
    {
        RewardCollectionManager.Instance.isIconShopRewards = true;
        GameRewardHelper.DropHere(offer.TemplateName, GameRewardHelper.Tip_Store);
        RewardCollectionManager.Instance.isIconShopRewards = false;
        confirmed.Charge("timeShop_");
        ShopSaveManager.PurchaseSmartTimedShopItem(offer);
        Currencies.UpdateShopPips();
        confirmed.Report("main_time_shop", confirmed.Price);
        RefreshAllItems();
    }
}
