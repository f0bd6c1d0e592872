namespace Zuvivi.Shop;

/// <summary>A card of the egg or chest shop.</summary>
public sealed class Component_ShopMenu_Scroll_Item : CommonShopCardItem
{
    private ShopMenu_ItemDefinition m_itemDefinition = null!;
    private ShopButtonID m_currentShopFilter;

    public override ShopRow Row => m_itemDefinition;

    private bool IsEggShop => m_currentShopFilter == ShopButtonID.EggShop;

    public void SetInfo(ShopMenu_ItemDefinition definition, ShopButtonID filter)
    {
        (m_itemDefinition, m_currentShopFilter) = (definition, filter);
        card.Icon.Get<Component_DrawnObjectIcon>()!.SetIconScale(definition.IconScaleFactor);
        UpdateInfo(false);
    }

    protected override (int? Left, TimeSpan Wait) GetStock()
    {
        var row = m_itemDefinition;
        var wait =
            row.intervalHours <= 0 ? TimeSpan.Zero
            : Since.IsInDoubt ? TimeSpan.MaxValue
            : Component_ShopMenu.GetIntervalRemain(GetCountdownShopTime(), row);
        if (!row.HasLimit)
            return (null, wait);
        int left = row.Limit - GetShopLimitedData().m_totalPurchased;
        return (
            left,
            left > 0 ? wait
            : row.isTimeRefresh ? Component_ShopMenu.GetRefreshTimeRemain()
            : TimeSpan.Zero
        );
    }

    protected override ShopPurchase BeginPurchase()
    {
        var purchase = new ShopPurchase(Row, CurrentCost, IsEggShop ? TQConsts.STORE_TYPE__EGG_SHOP : TQConsts.STORE_TYPE__SHOP);
        purchase.Begin(CompletePurchase);
        Currencies.UpdateShopPips();
        return purchase;
    }

    private void CompletePurchase(ShopPurchase purchase)
    {
        var row = m_itemDefinition;
        GameRewardHelper.DropHere(row.TemplateName, GameRewardHelper.Tip_Store, IconPosition);
        purchase.Charge(IsEggShop ? "buyEggShop_" : "buyChestShop_");
        if (row.HasPermaCostIncrement)
            PermaCostIncManager.ItemPurchasedWithIncrementTag(row.PermaIncrementTag, row.PermaCostIncrement);
        if (row.intervalHours > 0)
            ShopSaveManager.ShopChestBuyTimeItem(row);
        if (row.HasLimit)
        {
            Component_ShopMenu.RefreshDailyLimits();
            ShopSaveManager.ShopLimitTimesItem(row);
        }
        Component_ShopMenu.RefreshCurrentlyShowingMenuItems();
        Currencies.UpdateShopPips();
        purchase.SendFunnelEvent(TQConsts.STORE_FUNNEL_EVENT_TYPE__SUCCESS);
        purchase.Report(IsEggShop ? "egg_shop" : "chest_shop", CurrentCost);
        purchase.ReportToActivities();
    }

    // A new record holds nothing yet, so it can wait for the next save.
    private SaveData_ShopLimitedItem GetShopLimitedData()
    {
        if (ShopSaveManager.GetSaveDataForLimitShopTimesDefinition(m_itemDefinition) is not { } record)
            ShopSaveManager.ShopLimitedItems.Add(record = new() { m_templateId = Row.TemplateName });
        return record;
    }

    private SaveData_ShopTimeCountdown GetCountdownShopTime()
    {
        if (ShopSaveManager.GetSaveDataForChestShopTimeDefinition(m_itemDefinition) is not { } record)
            ShopSaveManager.ShopTimeCountdownItems.Add(record = new() { m_templateId = Row.TemplateName });
        return record;
    }
}
