namespace Zuvivi.Shop;

/// <summary>The button on the gem bar that leads to the gem shop.</summary>
public sealed class Component_PremiumPurchaseButton : Singleton<Component_PremiumPurchaseButton>
{
    /// <summary>Shows while purchases are switched off.</summary>
    [Authored] public SceneObject m_purchaseLockIcon { get; set; } = null!;

    [Authored] public Button m_button { get; set; } = null!;

    public static void Event_Tapped()
    {
        QVAnalyticsHelper.SendStoreFunnelIAPEvent("iap", "storeOpen", null, Game.GameState == GameStateID.WorldMap ? "map" : "in_game");
        PremiumShopSystem.Instance.ShowPanel(false, "default", ShowUIType.RefreshSame);
    }

    public static void Event_RefillEnergyTapped()
    {
        if (!Currencies.IsFull(CurrencyID.Energy))
            Currencies.ShowRefillEnergyDialog();
    }

    public static void UpdateStatusForCurrentNoPurchaseMode() => Instance?.ShowLock();

    [Authored] public void Clicked() => Event_Tapped();

    protected override void OnEnabled() => ShowLock();

    private void ShowLock() => m_purchaseLockIcon.SetActive(!Game.CanMakePurchase);
}
