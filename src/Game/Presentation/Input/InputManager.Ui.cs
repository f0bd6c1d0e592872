namespace Zuvivi.Presentation;

// Decides whether input goes to the UI or to the world.
public static partial class InputManager
{
    /// <summary>The widget being pressed.</summary>
    public static SceneObject? UI_TouchedObject => Touches.IsOverUi && MainActionDown ? Touches.HitAt(Pointer) : null;

    public static SceneObject? UI_MouseHoveredObject => Touches.Hovered;

    /// <summary>The UI has the input, and the world ignores it. That includes panel transitions, while no widget can be touched.</summary>
    public static bool UI_HasPriority =>
        UIManager.IsBusy
        || (
            PressRouter.Instance.Press is { } press
                ? !press.IsOnBoard
                : Touches.ActiveCount > 0 || UI_TouchedObject is not null || !Input.UsesTouch && UI_MouseHoveredObject is not null
        );

    // A panel or a list lies over the world; the labels among the items let it zoom.
    private static bool UI_TakesWheel => UIManager.HasUI || UI_MouseHoveredObject?.GetAbove<ScrollView>() is not null;
}
