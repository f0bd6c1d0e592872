namespace Zuvivi.Tutorial;

// Presses that weren't meant for a lesson reach what they were meant for.
public sealed partial class UI_TutorManager
{
    private readonly DragUnderText drag = new();
    private SceneObject? pressedButton;
    private Vector2? pressedGround;

    /// <summary>Each frame: a drag that wasn't meant for a lesson's text isn't lost. The lesson comes again when the hand is free, unless only its last text was left.</summary>
    internal void GiveWayToDrag()
    {
        if (!IsTutoring() || GiveWayToPress())
            return;
        var text = UI_TutorLayer_.guideTomeTipDlg;
        var grabbed = drag.Take(text.IsOpen ? text.OpenedAt : lessonBegunAt, text);
        if (IsBoardLocked || grabbed is null && (!drag.IsForView || Order.IsResumed) || text.HudButtonAt(drag.From) is not null)
            return;
        // Its banner may have closed since the press.
        if (GetCureentRunningIndexData() is UI_TutorBtnUnlock button)
        {
            button.GiveWay();
            InputManager.GivePressToBoard(grabbed, drag.From);
            return;
        }
        if (UIManager.HasUI || Order.Running is null || !drag.IsEarly && (!text.IsOpen || !text.IsFree(drag.From)))
            return;
        if (!drag.IsEarly && text.Tip is { OnLastPage: true } && IsLastStep)
            text.TurnPage();
        else
            Order.PutOff();
        InputManager.GivePressToBoard(grabbed, drag.From);
    }

    // Who has something else to do on the board isn't held up by a button that flies to its place or is lit, nor made to use up an item.
    private bool GiveWayToPress()
    {
        bool isFlying = IsTutoring() && !HoldsBoard;
        bool isOptional = WorldMask is not null && BoardStep is { IsOptional: true };
        if (GiveWayBeside(isFlying))
            return true;
        if (!isFlying && !isOptional && GetCureentRunningIndexData() is not UI_TutorTouchUIObjet || UIManager.HasUI || !InputManager.InputJustPressed(KeyInputID.MainAction)
            || (isOptional ? WorldMask!.ItemInTheDark() : InputManager.ObjectUnderCursor) is not { Dead: false, InFog: false } item
            || BelowMask(static () => Touches.HitAt(InputManager.MouseFingerPosition)) is not null)
            return false;
        if (!isFlying)
        {
            FinishCurrentTutor();
            Order.FreeBoard();
        }
        InputManager.GivePressToBoard(item);
        return true;
    }

    // Nothing is darkened then: the HUD and the view look free, and are.
    private bool GiveWayBeside(bool isFlying)
    {
        if (UIManager.HasUI || !isFlying && (GetCureentRunningIndexData() is not UI_TutorTouchUIObjet || UI_TutorLayer_.MaskLayer_.Alpha > 0))
        {
            (pressedButton, pressedGround) = (null, null);
            return false;
        }
        var at = InputManager.MouseFingerPosition;
        if (InputManager.InputJustPressed(KeyInputID.MainAction))
        {
            pressedButton = ButtonAt(at);
            pressedGround = InputManager.ObjectUnderCursor is null && BelowMask(() => Touches.HitAt(at)) is null ? at : null;
        }
        if (pressedButton.Exists() && InputManager.IsClickEnding)
        {
            var button = pressedButton;
            pressedButton = null;
            if (ButtonAt(at) != button || isFlying && !GiveWayToButton(isRead: false))
                return false;
            if (!isFlying)
                FinishCurrentTutor();
            UiEvents.ClickCovered(button);
            return true;
        }
        if (!InputManager.MainActionDown || pressedGround is not { } from || InputManager.ScreenToInches(Vector2.Distance(at, from)) < DragUnderText.ShortestInches)
            return false;
        pressedGround = null;
        if (!isFlying)
            FinishCurrentTutor();
        InputManager.GivePressToBoard(null, from);
        return true;

        SceneObject? ButtonAt(Vector2 pixel) => UI_TutorLayer_.guideTomeTipDlg.HudButtonAt(pixel);
    }

    /// <summary>A click beside a lesson's text was meant for a button below: the lesson ends, or comes again later if more follows.</summary>
    /// <param name="isRead">It was on the text's last page.</param>
    /// <returns>False when the lesson holds the player.</returns>
    internal bool GiveWayToButton(bool isRead)
    {
        bool isOver = isRead && IsLastStep;
        if (!isOver && (Order.Running is null || IsBoardLocked || UIManager.HasUI))
            return false;
        // Else it would open over the button's panel.
        if (Order.IsFollowedAtOnce)
            return false;
        InputManager.NotePlay();
        if (isOver)
            FinishCurrentTutor();
        else
            Order.PutOff();
        return true;
    }

    internal SceneObject? BelowMask(Func<SceneObject?> find)
    {
        var overlay = UI_TutorLayer_;
        bool wasOn = overlay.IsMaskOn;
        overlay.IsMaskOn = false;
        var found = find();
        overlay.IsMaskOn = wasOn;
        return found;
    }
}
