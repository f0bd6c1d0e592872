namespace Zuvivi.Hud;

/// <summary>Decides which button stands in the shared HUD spot. Only the ad button uses it.</summary>
public static partial class HUDButtonSpotManager
{
    public static bool AdButtonWantsToShow => HUD_Button_Ad.Exists && HUD_Button_Ad.WantsToShow;

    public static SceneObject? AdButtonObj => HUD_Button_Ad.Instance?.Object;

    public static void UpdateButtonVisibility() => AdButtonObj.TrySetActive(Game.InAHomeArea && AdButtonWantsToShow);

    public static void HideAll() => AdButtonObj.TrySetActive(false);
}
