/*
 * Runs the camera's state machine, one step per frame, through LateUpdate_Custom. A press on the
 * view leads from PreDragBuffer to Drag, and letting go leads to DragResidual and back to Idle;
 * the scripted states glide, jump or follow until they arrive or lose their target. Moves end in
 * MoveTo, by way of DisplaceCamera where they are relative. Zoom, bounds and shake come after the
 * state's own move, so that they work on the new position.
 */
using static Zuvivi.Presentation.CameraStateID;

namespace Zuvivi.Presentation;

// What a frame does in each state.
public sealed partial class CameraManager
{
    private const float k_SwoopDistanceTolerance = 0.01f;
    /// <summary>
    /// Inches rather than pixels, so that the hand's way counts the same on screens of different
    /// density.
    /// </summary>
    private const float k_dragScreenThresholdInches = 0.15f;
    private const int k_dragDisplacementHistorySize = 4;
    private const float k_residualVelocityMagnitudeTolerance = 0.0025f;
    private const int FirstGuideStepWithCamera = 5;

    // Slowing down with the cube of the time left, it covers a quarter of the way that its first speed would.
    private const int GlideDivisor = 4;

    // By the second: frames differ in length.
    private readonly Queue<Vector2> m_dragDisplacementHistory = new();
    private readonly Timer m_residualDragTime = new();
    private Vector2 m_initialDragTapLocation_Screen;
    private Vector2 m_residualVelocityAtMouseUp;
    private int lastStep = -1;

    /// <summary>Seconds that the view glides on after a drag.</summary>
    [Authored]
    public float residualDragTime { get; set; } = 2;

    /// <summary>Called in each late frame, after the input. Only the first call in a frame counts.</summary>
    public void LateUpdate_Custom()
    {
        // lastStep starts at -1, so a frame numbered 0 still counts.
        if (lastStep == Session.Clock.FrameCount)
            return;
        lastStep = Session.Clock.FrameCount;
        switch (State)
        {
            case Idle:
                if (!CheckForDrag())
                    CheckForEdgeScrolling();
                break;
            case PreDragBuffer:
                WaitForDrag();
                break;
            case Drag:
                FollowHand();
                break;
            case DragResidual:
                GlideOn();
                break;
            case GlideToFollowTarget:
                if (m_target.OrNone() is not { } glidedTo)
                    ClearFollowTarget();
                else if (!CheckForDrag())
                    GlideTo(Globals.Vec2(glidedTo.DrawnCenter) + m_centerOffset);
                break;
            case Follow:
                if (m_target.OrNone() is { } followed)
                    MoveTo(Globals.Vec2(followed.DrawnCenter) + m_centerOffset);
                else
                    ClearFollowTarget();
                // Checked after the move, so a press takes over from the next frame on.
                CheckForDrag();
                break;
            case JumpToObject:
                if (m_target.OrNone() is { } item)
                    MoveTo(Globals.Vec2(item.DrawnCenter) + m_centerOffset);
                State = Idle;
                break;
            case JumpToPosition:
                MoveTo(Globals.Vec2(m_focusPoint) + m_centerOffset);
                // Idle is set before the callback, which may start another move; set afterwards,
                // it would cancel that move.
                State = Idle;
                TellArrival();
                break;
            case GlideToPosition:
                // No check for a drag here: a press doesn't interrupt this glide.
                GlideToFocus();
                break;
            default:
                GuiManager.ErrorMessage("Unhandled State in CameraManager LateUpdate_Custom(): " + State);
                break;
        }
        CheckForZoom();
        StayInBounds();
        // Comes after the bounds, which would otherwise pull part of this frame's shake back.
        ApplyCameraShake();
    }

    private bool CheckForDrag()
    {
        if (
            GuidePlayManager.guideStep < FirstGuideStepWithCamera
            || UIManager.IsBusy
            || PressRouter.Instance.Press is not { IsNew: true, IsHeld: true, Owner: PressOwner.View } press
        )
            return false;
        // The press alone ends a follow or glide, even if it never becomes a drag.
        m_target = null;
        State = PreDragBuffer;
        m_centerOffset = default;
        m_initialDragTapLocation_Screen = press.From;
        m_dragDisplacementHistory.Clear();
        return true;
    }

    /// <summary>
    /// Holds the view still until the hand has gone far enough to tell a drag from a tap. While the
    /// view is locked it shakes the lock instead; the other ways through stop that shake.
    /// </summary>
    private void WaitForDrag()
    {
        var panel = CommonUISystem.Instance?.mainPanel.OrNone();
        if (IsReleased)
        {
            State = Idle;
        }
        else if (isLocked)
        {
            panel?.StartLockShake();
            return;
        }
        else if (
            InputManager.ScreenToInches(Vector2.Distance(InputManager.MouseFingerPosition, m_initialDragTapLocation_Screen))
            >= k_dragScreenThresholdInches
        )
        {
            // A quick hand has done its whole way by now.
            DisplaceCamera(-Globals.Vec2(InputManager.MouseFingerFrameDisplacementWorldSpace));
            // Set after the displacement, so the jump over the threshold stays out of the drag
            // history and doesn't speed up the glide.
            State = Drag;
        }
        panel?.StopLockShake();
    }

    private void FollowHand()
    {
        // The view moves against the hand, so the land stays under it.
        DisplaceCamera(-Globals.Vec2(InputManager.MouseFingerFrameDisplacementWorldSpace));
        if (!IsReleased)
            return;
        State = DragResidual;
        m_residualDragTime.Set(residualDragTime);
        // The last frame is the one in which the pointer is released.
        m_residualVelocityAtMouseUp = default;
        // Averages all steps but the newest: 6, 6, 6, 0 gives 18 / 3 = 6. A single step leaves the
        // velocity at zero and skips the division by zero.
        int counted = m_dragDisplacementHistory.Count - 1;
        foreach (var step in m_dragDisplacementHistory)
            if (counted-- > 0)
                m_residualVelocityAtMouseUp += step;
        if (m_dragDisplacementHistory.Count > 1)
            m_residualVelocityAtMouseUp /= m_dragDisplacementHistory.Count - 1;
        // However quick the hand was, it glides on by half the view's height at most: a press that just missed an item mustn't throw the garden out of sight.
        float fastest = Zoom * GlideDivisor / residualDragTime;
        // With Zoom 5 and 2 seconds, fastest is 5 * 4 / 2 = 10 a second, which covers 10 * 2 / 4 =
        // 5 units, half the view's height.
        if (m_residualVelocityAtMouseUp.Length() is var speed && speed > fastest)
            m_residualVelocityAtMouseUp *= fastest / speed;
    }

    /// <summary>
    /// Also true when the press has passed to another owner.
    /// </summary>
    private static bool IsReleased => PressRouter.Instance.Press is not { IsHeld: true, Owner: PressOwner.View };

    private void GlideOn()
    {
        if (CheckForDrag())
            return;
        // A hand on an item holds the land, too.
        if (m_residualDragTime.Done || MasterObjectMover.Instance.State == ObjectMovementStateID.ObjectSelected_MouseDown)
        {
            State = Idle;
            return;
        }
        float left = m_residualDragTime.PercentLeft;
        // With half the time left, an eighth of the speed remains.
        var velocity = m_residualVelocityAtMouseUp * (left * left * left);
        DisplaceCamera(velocity * Session.Clock.FrameTime);
        m_residualDragTime.Update(Session.Clock.FrameTime);
        // Velocity is by the second and the tolerance by the 60th: the glide ends at 0.15 units a
        // second or less.
        if (velocity.Length() / 60 <= k_residualVelocityMagnitudeTolerance)
            State = Idle;
    }

    private void GlideTo(Vector2 goal)
    {
        // Covers 7.5% of the remaining way per 60th of a second, so 15% in a frame twice as long.
        // The cap at 1 keeps a long frame from overshooting.
        var next = Vector2.Lerp(Position2D, goal, Math.Min(Session.Clock.FrameTime * 60 * k_SwoopDistanceRatioToCoverPer60thSecond, 1));
        if (Vector2.Distance(next, goal) <= k_SwoopDistanceTolerance)
            (next, State) = (goal, Follow);
        MoveTo(next);
    }

    private void GlideToFocus()
    {
        var goal = Globals.Vec2(m_focusPoint) + m_centerOffset;
        var next = Vector2.Lerp(Position2D, goal, Math.Min(_swoopSpeed * Session.Clock.FrameTime * 60, 1));
        if (Vector2.Distance(next, goal) > k_SwoopDistanceTolerance)
        {
            MoveTo(next);
            return;
        }
        MoveTo(goal);
        State = Idle;
        m_centerOffset = default;
        if (_onCameraTransitionComplete is null)
            return;
        // Reset before the callback, which may start a swoop with a speed of its own.
        _swoopSpeed = k_SwoopDistanceRatioToCoverPer60thSecond;
        TellArrival();
    }

    // The callback may start another camera move.
    private void TellArrival()
    {
        // Cleared before the call, so that a callback set from inside survives and this one runs
        // once.
        var complete = _onCameraTransitionComplete;
        _onCameraTransitionComplete = null;
        complete?.Invoke();
    }

    private void MoveTo(Vector2 place) => Position = new Vector3(place, Z);

    private void DisplaceCamera(Vector2 way)
    {
        if (LockedToHorizontal)
            way.Y = 0;
        // Edge scrolling and the glide after a drag come through here too, but don't count as the
        // hand's movement.
        if (State == Drag)
        {
            // 0.1 units in a 50th of a second are stored as 5 a second. The floor avoids dividing
            // by a frame time of zero.
            m_dragDisplacementHistory.Enqueue(way / Math.Max(Session.Clock.FrameTime, 0.001f));
            if (m_dragDisplacementHistory.Count > k_dragDisplacementHistorySize)
                m_dragDisplacementHistory.Dequeue();
        }
        MoveTo(new Vector2(X + way.X, LockedToHorizontal ? HorizontalLockYPos : Y + way.Y));
    }
}
