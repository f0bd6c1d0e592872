namespace Zuvivi.Hud;

/// <summary>What always shows in a level.</summary>
[Pending]
public partial class UIPanel_MainPanel : PopupUIBase
{
    /// <summary>The level's points.</summary>
    public Label? ScoreLabel_PointsAmount => null;

    /// <summary>Where flying points land.</summary>
    public Widget? ScorePointsFlyTarget => null;

    public static void OpenUberShop()
    {
    }

    [Pending] public static void ShowSpendBanner(CurrencyID currency) { }
}
