namespace Zuvivi.Shop;

/// <summary>A heap of gems on the level map that opens the gem shop, for players with enough level stars.</summary>
public sealed class Component_WorldPremiumShortcut : Component
{
    public const int k_LEVEL_STARS_TO_UNLOCK = 30;

    [Authored]
    private SceneObject m_mainIcon { get; set; } = null!;

    [Authored]
    public void Event_Tapped() => PremiumShopSystem.Instance.ShowPanel(ShowUIType.RefreshSame);

    protected override void OnEnabled() => m_mainIcon.SetActive(LevelDataManager.TotalLevelStarsEarned >= k_LEVEL_STARS_TO_UNLOCK);
}
