namespace Zuvivi.Presentation;

// Decides whether input goes to the UI or to the world.
public static partial class InputManager
{
    /// <summary>The widget being pressed.</summary>
    public static SceneObject? UI_TouchedObject => Touches.IsOverUi && MainActionDown ? Touches.HitAt(Pointer) : null;

    public static SceneObject? UI_MouseHoveredObject => Touches.Hovered;

    /// <summary>The UI has the input, and the world ignores it. That includes panel transitions, while no widget can be touched.</summary>
    public static bool UI_HasPriority =>
        UIManager.IsBusy || !My.IsPressGiven && (IsUisPress
        // A press that began in the world ends there, even over a button.
        || (!My.IsWorldsPress || UIManager.HasUI) && (Touches.ActiveCount > 0 || UI_TouchedObject is not null || !Input.UsesTouch && UI_MouseHoveredObject is not null));

    // A sign in the garden takes clicks. A drag that begins on it is meant for the item behind it.
    private static void TakeDragFromSign()
    {
        var my = My;
        if (InputJustPressed(KeyInputID.MainAction))
        {
            bool isOnSign = Touches.HitAt(MouseFingerPosition) is { } hit && Board.Instance is { } board && hit.IsWithin(board.Object);
            (my.BehindSign, my.SignPressedAt) = (isOnSign ? DraggableUnderCursor : null, MouseFingerPosition);
        }
        if (!my.BehindSign.Exists() || !MainActionDown || ScreenToInches(Vector2.Distance(MouseFingerPosition, my.SignPressedAt)) < DragUnderText.ShortestInches)
            return;
        Touches.LetGo();
        GivePressToBoard(my.BehindSign, my.SignPressedAt);
        my.BehindSign = null;
    }

    // The second click on a window that closes may end when it is gone: what lay behind must not take it.
    private static bool IsUisPress => My is { WasHeld: true, IsWorldsPress: false } && IsDown(KeyInputID.MainAction) && !InputJustPressed(KeyInputID.MainAction);

    /// <summary>The HUD doesn't hold up the buttons that move the view, but a panel, a tip or a lesson's mask does.</summary>
    public static bool UI_TakesViewButtons =>
        UIManager.IsBusy || UIManager.HasUI || Component_IsModal.AreAnyPopupsShowing() || UIPanel_TomeTipDialog.IsShowing
        || UI_TutorManager.Instance.IsTutoring() && UI_MouseHoveredObject is not null;

    // A panel or a list lies over the world; the labels among the items let it zoom.
    private static bool UI_TakesWheel => UIManager.HasUI || UI_MouseHoveredObject?.GetAbove<ScrollView>() is not null;
}
