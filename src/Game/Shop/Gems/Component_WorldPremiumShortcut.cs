namespace Zuvivi.Shop;

/// <summary>A heap of gems on the level map that opens the gem shop, for players with enough level stars.</summary>
public sealed class Component_WorldPremiumShortcut : Component
{
    public const int k_LEVEL_STARS_TO_UNLOCK = 30;

    [Authored] private KitIcon m_mainIcon { get; set; } = null!;

    [Authored] public void Event_Tapped() => PremiumShopSystem.Instance.ShowPanel(ShowUIType.RefreshSame);

    protected override void OnCreated()
    {
        if (LevelDataManager.TotalLevelStarsEarned < k_LEVEL_STARS_TO_UNLOCK)
            Object.SetActive(false);
    }

    protected override void OnStarted() => m_mainIcon.ShowReward("PremiumPack_Large");
}
