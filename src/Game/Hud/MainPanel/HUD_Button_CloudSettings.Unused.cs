namespace Zuvivi.Hud;

// The game itself doesn't call these.
public static partial class HUD_Button_CloudSettings
{
    public static void ShowSpinner() { }

    public static void HideSpinner() { }

    public static void ShowSyncFailed() { }

    public static void HideSyncFailed() { }
}
