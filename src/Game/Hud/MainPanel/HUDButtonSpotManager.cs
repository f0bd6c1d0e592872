namespace Zuvivi.Hud;

/// <summary>The HUD spot that several buttons share.</summary>
[Pending]
public static partial class HUDButtonSpotManager
{
    public static void HideAll() { }
    [Pending] public static void UpdateButtonVisibility() { }
}
