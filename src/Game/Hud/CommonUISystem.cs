namespace Zuvivi.Hud;

/// <summary>The main HUD.</summary>
[Pending]
public static partial class CommonUISystem
{
    public static UIPanel_MainPanel? mainPanel => null;

    /// <summary>Pictures that a player can choose from.</summary>
    public static int playerProfileCount => 16;

    public static void RefreshDailyActivityPip(bool force)
    {
    }

    public static void ShowSettingsAndProfile()
    {
    }

    /// <summary>Writes every text of the HUD anew.</summary>
    public static void Refresh_ByChangeLanguage()
    {
    }
}
