namespace Zuvivi.Hud;

/// <summary>Hooks of the cloud-save flows. They are empty by design: the HUD shows the cloud's state by its network icons.</summary>
public static class HUD_Button_CloudSettings
{
    public static void RefreshVisualState() { }

    public static void ShowSpinner() { }

    public static void HideSpinner() { }

    public static void ShowSyncFailed() { }

    public static void HideSyncFailed() { }
}
