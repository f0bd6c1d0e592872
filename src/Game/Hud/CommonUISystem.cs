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
}
