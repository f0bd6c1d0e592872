namespace Zuvivi.Hud;

/// <summary>The button of the cloud's settings.</summary>
public static partial class HUD_Button_CloudSettings
{
    [Pending] public static void RefreshVisualState() { }
}
