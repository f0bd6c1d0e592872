namespace Zuvivi.Hud;

// Hooks that are empty by design: their features call them, and the HUD shows nothing for them.
public sealed partial class InLevel_UIEventHandler
{
    public static void ShowTimedBonusObjectOffer(object? alarmClock, float timeRemaining) { }

    public static void PlayFirstZuviviAnimation() { }

    public static void PlayZereFireworks() { }

    public static void ShowEggBank() { }

    public static void HideEggBank() { }

    public static void ShowDecisionEggSelection() { }

    public static void HideDecisionEggSelection() { }

    public static void OpenEventTimedOffer() { }

    public static void UpdateTimedEventOfferButton(bool isHome, bool isEventLevel) { }

    public static void UpdateTimedOfferGrid() { }

    public static void FogGoalInfoPanelClicked() { }
}
