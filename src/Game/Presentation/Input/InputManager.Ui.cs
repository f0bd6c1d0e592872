namespace Zuvivi.Presentation;

// Who the hand belongs to: the interface or the world.
public static partial class InputManager
{
    /// <summary>The widget that the hand presses.</summary>
    public static SceneObject? UI_TouchedObject => Touches.IsOverUi && MainActionDown ? Touches.HitAt(Pointer) : null;

    public static SceneObject? UI_MouseHoveredObject => Touches.Hovered;

    /// <summary>
    /// The hand is the interface's: the world leaves it alone. Panels on their way have it too, while none of their
    /// widgets can be touched.
    /// </summary>
    public static bool UI_HasPriority =>
        UIManager.IsBusy
        // What was begun in the world ends there, even where a button lies over it.
        || (!My.IsWorldsPress || UIManager.HasUI) && (Touches.ActiveCount > 0 || UI_TouchedObject is not null || !Input.UsesTouch && UI_MouseHoveredObject is not null);

    // A panel or a list lies over the world; the labels among the items let it zoom.
    private static bool UI_TakesWheel => UIManager.HasUI || UI_MouseHoveredObject?.GetAbove<ScrollView>() is not null;
}
