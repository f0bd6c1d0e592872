namespace Zuvivi.Shop;

/// <summary>The gem shop.</summary>
[Pending]
public sealed partial class PremiumShopSystem : SingletonClass<PremiumShopSystem>
{
    [Pending] public void RefreshShowMainPanelTip() { }

    /// <summary>The number of lifetime cards.</summary>
    public const int PermanentCardCount = 2;

    [Pending] public void ShowPanel(bool centerOnFirstDoubleReward, string source, ShowUIType showUIType) { }
}
