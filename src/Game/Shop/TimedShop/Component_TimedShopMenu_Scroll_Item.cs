namespace Zuvivi.Shop;

/// <summary>A card of the timed shop.</summary>
public sealed class Component_TimedShopMenu_Scroll_Item : CommonShopCardItem
{
    private TimedShopMenu_ItemDefinition m_itemDefinition = null!;
    private bool m_isMysteryLocked;

    public override ShopRow Row => m_itemDefinition;

    public void SetInfo(TimedShopMenu_ItemDefinition definition, bool isMysteryLocked)
    {
        m_itemDefinition = definition;
        SetMysteryItemLocked(isMysteryLocked);
        UpdateInfo(false);
    }

    /// <summary>Hides the item until the card is tapped.</summary>
    public void SetMysteryItemLocked(bool isLocked)
    {
        m_isMysteryLocked = isLocked;
        card.Icon.SetActive(!isLocked);
    }

    public override void Event_Pressed()
    {
        if (m_isMysteryLocked)
            SetMysteryItemLocked(false);
        else
            base.Event_Pressed();
    }

    protected override (int? Left, TimeSpan Wait) GetStock() =>
        (m_itemDefinition.Entry is { } entry ? entry.m_saleLimit - entry.m_timesPurchased : 0, TimeSpan.Zero);

    protected override ShopPurchase BeginPurchase()
    {
        var (row, entry) = (m_itemDefinition, m_itemDefinition.Entry);
        var purchase = new ShopPurchase(row, CurrentCost, "shop");
        purchase.Begin(_ =>
        {
            // Midnight may have replaced the goods while the confirmation was open.
            if (row.Entry == entry)
                CompletePurchase(purchase);
        });
        return purchase;
    }

    private void CompletePurchase(ShopPurchase purchase)
    {
        GameRewardHelper.DropHere(Row.TemplateName, GameRewardHelper.Tip_Store, IconPosition);
        purchase.Charge("timeShop_");
        GameTaskHandler.TryTriggerAction(GameActionTypeID.UberShopBuy, purchase.Item);
        ShopSaveManager.PurchaseSmartTimedShopItem(m_itemDefinition);
        Component_TimedShopMenu.UpdateAllMenuItems();
        purchase.SendFunnelEvent(TQConsts.STORE_FUNNEL_EVENT_TYPE__SUCCESS);
        Currencies.UpdateShopPips();
        purchase.Report("time_shop", CurrentCost);
        QVAnalyticsHelper.TrackNormalTimeShopProgress(Component_TimedShopMenu.GetMysteryItemProgress());
        CommonUISystem.Instance?.TryRefreshIconTimeShop();
    }
}
