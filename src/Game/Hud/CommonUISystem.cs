namespace Zuvivi.Hud;

/// <summary>The main HUD.</summary>
[Pending]
public static partial class CommonUISystem
{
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
