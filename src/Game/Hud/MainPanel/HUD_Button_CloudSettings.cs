namespace Zuvivi.Hud;

/// <summary>Hooks of the cloud-save flows. They are empty by design: the HUD shows the cloud's state by its network icons.</summary>
public static partial class HUD_Button_CloudSettings
{
    public static void RefreshVisualState() { }
}
