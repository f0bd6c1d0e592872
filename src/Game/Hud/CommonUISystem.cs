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

    [Pending] public static void ShowZuviviBookButton() { }
    [Pending] public static void RefreshElvesBookPIP() { }
    [Pending] public static Vector3? SellButtonWorldPosition => null;
    [Pending] public static SceneObject? StoneBarIcon => null;
    [Pending] public static SceneObject? ExitEventButton => null;
}
