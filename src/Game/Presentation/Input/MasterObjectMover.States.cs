using static Zuvivi.Presentation.ObjectMovementStateID;

namespace Zuvivi.Presentation;

// What a frame does in each state.
public sealed partial class MasterObjectMover
{
    private void Step(float seconds)
    {
        if (State is None or ObjectSelected_MouseDown or ObjectSelected_NoMouseDown or ObjectSelected_ReclickMouseDownOnSameObject)
            m_tapTimer.Update(seconds);
        bool isVerified = State != None && !(State == ObjectSelected_MouseDown && m_activeFogArea.Exists());
        if (isVerified && ActiveObject is not { IsDying: false, IsFlyingToUI: false })
        {
            DeselectActiveObject(false);
            return;
        }
        switch (State)
        {
            case None:
                WaitForPress();
                break;
            case ObjectSelected_MouseDown:
                FollowFirstPress();
                break;
            case ObjectSelected_NoMouseDown:
                WaitForNextPress();
                break;
            case ObjectSelected_ReclickMouseDownOnSameObject:
                FollowPressOnSelected(ActiveObject!);
                break;
            case ObjectSelected_ReclickMouseDownOnNothingSelectable:
                FollowPressOnGround();
                break;
            case ObjectDragging:
                Drag(ActiveObject!);
                break;
            default:
                GuiManager.ErrorMessage("ERROR. Unhandled state in MasterObjectMover: " + State);
                break;
        }
    }

    private void WaitForPress()
    {
        if (!MainActionDownInsideSelectionArea())
            return;
        m_activeFogArea.OrNone()?.CancelHightScale();
        m_activeFogArea = null;
        // A press that was for a text at first may be a drag by now, and a quick hand lets go in the next frame.
        if (InputManager.ObjectUnderCursor is { } item && TrySelectObject(item))
            TryInitiatingObjectDrag(item);
        else
            TellOfGreyLand();
        CheckDeadLandAndClouds();
    }

    private void FollowFirstPress()
    {
        if (IsHeld)
        {
            if (ActiveObject is { } held)
                TryInitiatingObjectDrag(held);
            return;
        }
        State = ObjectSelected_NoMouseDown;
        if (HasMovedTooFar || m_tapTimer.Done || m_playerRecentlyDraggedOrScaled)
            return;
        m_numTaps++;
        if (m_activeFogArea.OrNone() is { } fog)
        {
            fog.Tapped();
            State = None;
        }
        else if (ActiveObject is { } item && (item != m_previousObject || !CheckForDoubleTapOn(item)))
        {
            m_numTaps = 1;
            Tap(item);
        }
        m_tapTimer.Reset();
    }

    // Whoever clicks on where a thing has just gone still means that thing, and mustn't use up what lies there now.
    private void Tap(DrawnObject item)
    {
        var press = PressRouter.Instance.Press;
        if (
            press is { ItemTakenAt: { } takenAt }
            && press.WasUnderWayAt(takenAt)
            && item is { RequiresCellPlacement: true, Definition: { InfiniteTaps: false, TapBehavior.CreateOnTap: not null } }
        )
        {
            DeselectActiveObject(false);
            m_numTaps = 0;
            return;
        }
        item.Tapped();
        if (!item.Exists() || item.IsTaken || item.IsFlyingToUI)
            press?.ItemTakenAt = Session.Clock.UnscaledTime;
    }

    private void WaitForNextPress()
    {
        if (!IsHeld || !MayPress())
            return;
        var active = ActiveObject!;
        var target = MainActionResidesInsideSelectionArea() ? InputManager.ObjectUnderCursor : null;
        if (target == active)
        {
            RecordPressPoint(InputManager.MouseFingerPosition);
            // A nest is emptied by one click after the other, however slow. Other items are only deselected by a late click.
            if (active is { HasTapsAvailable: true, Definition.TapBehavior: not null })
            {
                if (m_tapTimer.Done)
                    m_numTaps = 0;
                // The time starts with the press: it must not run out between press and release.
                m_tapTimer.Reset();
            }
            State = ObjectSelected_ReclickMouseDownOnSameObject;
            return;
        }
        m_playerRecentlyDraggedOrScaled = false;
        ResetTapCountAndTimer();
        if (target is null || !target.IsInASelectableState(true))
        {
            State = ObjectSelected_ReclickMouseDownOnNothingSelectable;
            CheckDeadLandAndClouds();
        }
        else
        {
            TrySelectObject(target);
        }
    }

    private void FollowPressOnSelected(DrawnObject item)
    {
        if (IsHeld)
        {
            TryInitiatingObjectDrag(item);
            return;
        }
        if (m_tapTimer.Going && !m_playerRecentlyDraggedOrScaled)
        {
            m_numTaps++;
            if (!CheckForDoubleTapOn(item))
                Tap(item);
        }
        DeselectActiveObject(false);
    }

    private void FollowPressOnGround()
    {
        if (IsHeld)
            return;
        // The drag may have moved the view and not the item.
        if (m_playerRecentlyDraggedOrScaled)
            KeepSelected();
        else
            SendToPointer(ActiveObject!);
    }

    private void KeepSelected()
    {
        m_playerRecentlyDraggedOrScaled = false;
        State = ObjectSelected_NoMouseDown;
        ResetTapCountAndTimer();
    }

    private bool HasMovedTooFar => InputManager.IsFar(m_originalClickPoint, InputManager.MouseFingerPosition);
}
