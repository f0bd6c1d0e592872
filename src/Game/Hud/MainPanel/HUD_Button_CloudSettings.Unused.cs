namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public static partial class HUD_Button_CloudSettings
{
    public static void ShowSpinner() { }

    public static void HideSpinner() { }

    public static void ShowSyncFailed() { }

    public static void HideSyncFailed() { }
}
