namespace Zuvivi.Shop;

/// <summary>The button on the gem bar that leads to the gem shop.</summary>
public sealed partial class Component_PremiumPurchaseButton : Singleton<Component_PremiumPurchaseButton>
{
    /// <summary>Shows while purchases are switched off.</summary>
    [Authored]
    public SceneObject m_purchaseLockIcon { get; set; } = null!;

    [Authored]
    public Button m_button { get; set; } = null!;

    public static void Event_Tapped()
    {
        QVAnalyticsHelper.SendStoreFunnelIAPEvent(
            TQConsts.STORE_TYPE__IAP,
            TQConsts.STORE_FUNNEL_EVENT_TYPE__STORE_OPEN,
            null,
            Billing.FunnelScreen
        );
        PremiumShopSystem.Instance.ShowPanel(false, "default", ShowUIType.RefreshSame);
    }

    public static void UpdateStatusForCurrentNoPurchaseMode() => Instance?.ShowLock();

    [Authored]
    public void Clicked() => Event_Tapped();

    protected override void OnEnabled() => ShowLock();

    private void ShowLock() => m_purchaseLockIcon.SetActive(!Game.CanMakePurchase);
}
