namespace Zuvivi.Shop;

/// <summary>The gem shop's shortcut on the retired world map. It has no icon of its own.</summary>
public sealed class Worldv2_PremiumShortcut : Component
{
    public const int k_LEVEL_STARS_TO_UNLOCK = Component_WorldPremiumShortcut.k_LEVEL_STARS_TO_UNLOCK;

    [Authored]
    public void Event_Tapped() => PremiumShopSystem.Instance.ShowPanel(ShowUIType.RefreshSame);
}
