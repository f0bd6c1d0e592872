namespace Zuvivi.Goals;

/// <summary>The daily panel. One of its tabs is the template UIPanel_ADShop, the show shop's only door.</summary>
[Pending]
public sealed partial class UIPanel_DailyActivity
{
    [Pending] public static void RefreshLoginAndADShopPips() { }
}
