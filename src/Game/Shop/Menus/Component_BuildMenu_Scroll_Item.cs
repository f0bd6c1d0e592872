namespace Zuvivi.Shop;

/// <summary>A card of the build shop.</summary>
public sealed class Component_BuildMenu_Scroll_Item : CommonShopCardItem
{
    private BuildMenu_ItemDefinition m_itemDefinition = null!;

    public override ShopRow Row => m_itemDefinition;

    protected override Sound? UnlockFanfare => AudioManager.SFX_LevelComplete_2;

    public void SetInfo(BuildMenu_ItemDefinition definition)
    {
        m_itemDefinition = definition;
        UpdateInfo(false);
    }

    protected override ShopPurchase BeginPurchase()
    {
        var purchase = new ShopPurchase(Row, CurrentCost, TQConsts.STORE_TYPE__BUILD_SHOP);
        purchase.Begin(CompletePurchase, showType: ShowUIType.RefreshSame);
        return purchase;
    }

    private void CompletePurchase(ShopPurchase purchase)
    {
        if (DrawnObject.Create_SaveDataAboutBuildSite(m_itemDefinition) is { } site)
            GameRewardHelper.DropHere([site], GameRewardHelper.Tip_Store, IconPosition);
        purchase.Charge("buildShop_");
        Component_BuildMenu.TriggerBuildMenu();
        purchase.SendFunnelEvent(TQConsts.STORE_FUNNEL_EVENT_TYPE__SUCCESS);
        purchase.Report("build_shop", CurrentCost);
        purchase.ReportToActivities();
    }
}
