namespace Zuvivi.Hud;

/// <summary>What always shows in a level.</summary>
[Pending]
public partial class UIPanel_MainPanel : PopupUIBase
{
    public static void OpenUberShop()
    {
    }

    [Pending] public static void ShowSpendBanner(CurrencyID currency) { }
}
