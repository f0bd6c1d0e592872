using static Zuvivi.Presentation.ObjectMovementStateID;

namespace Zuvivi.Presentation;

/// <summary>
/// Turns presses on the board into selecting, tapping, dragging, dropping and sending of items. It decides when; the item implements
/// what happens.
/// </summary>
public sealed partial class MasterObjectMover : SingletonClass<MasterObjectMover>
{
    private const float k_suppressSelectWithinPercentOfScreenEdge = 0.035f;

    private readonly Timer m_tapTimer = new(InputManager.TapSeconds);
    private int m_numTaps;
    private Vector2 m_originalClickPoint;
    private Vector2 m_originalClickPointOffsetFromRoot;
    private DrawnObject? m_activeObject;
    private DrawnObject? m_previousObject;
    private DrawnObject? m_objectToDrag;
    private Component_FogArea? m_activeFogArea;
    private bool m_playerRecentlyDraggedOrScaled;
    private Cell? deathCellUnderCursor;

    public ObjectMovementStateID State { get; private set; }

    public DrawnObject? ActiveObject => m_activeObject.OrNone();

    /// <summary>The item whose price tag is being pressed.</summary>
    public DrawnObject? m_downExhangeLootObject { get; set; }

    /// <summary>The one tip of a leaf building that shows.</summary>
    public Component_LeafBuildingTip? curShowingLeafBuildingTip { get; set; }

    public Component_LeafSellTip? curShowingLeafSellTip { get; set; }

    /// <summary>The dead cell that the player touches.</summary>
    public Cell? DeathCellUnderCursor => deathCellUnderCursor.OrNone();

    public static bool IsDraggingObject() => Instance is { State: ObjectDragging, ActiveObject: not null };

    /// <summary>The finger isn't at the very edge of the screen, where it may only hold the device. A mouse is never there by accident.</summary>
    public static bool MainActionResidesInsideSelectionArea() =>
        !Input.UsesTouch || IsInside(InputManager.MouseFingerXPercent) && IsInside(InputManager.MouseFingerYPercent);

    public static bool MainActionDownInsideSelectionArea() => IsHeld && (Game.ScrollLockActive || MainActionResidesInsideSelectionArea());

    private static bool IsHeld => PressRouter.Instance.Press is { Button: InputButton.Left, IsHeld: true };

    /// <summary>One step, in each late frame.</summary>
    public void LateUpdate_Custom()
    {
        // An item that was let go is dropped even while the pointer rests on the HUD.
        bool isDropDue = State == ObjectDragging && !IsHeld;
        if (InputManager.UI_HasPriority && !isDropDue || Game.IsSimulationPaused)
            return;
        m_downExhangeLootObject = null;
        var camera = CameraManager.Instance;
        if (camera is { CameraBeingDragged: true } || InputManager.m_fingerCount > 1)
        {
            m_playerRecentlyDraggedOrScaled = true;
            return;
        }
        if (ActiveObject is null && camera is { CameraInPreDragBuffer: true })
            return;
        Step(Session.Clock.FrameTime);
    }

    public bool TrySelectObject(DrawnObject item)
    {
        if (!item.IsInASelectableState(true))
            return false;
        if (ActiveObject is { } active && active != item)
            DeselectActiveObject(false);
        if (!MaySelect(item))
            return false;
        m_activeObject = item;
        RecordPressPoint(InputManager.PressPosition);
        item.Select();
        m_tapTimer.Reset();
        State = ObjectSelected_MouseDown;
        return true;
    }

    /// <summary>Ends the selection and lets go of the item, which drops it where it was left.</summary>
    /// <param name="calledFromDrawnObjectDeselect">The item deselects itself, and is only forgotten.</param>
    public void DeselectActiveObject(bool calledFromDrawnObjectDeselect)
    {
        State = None;
        var active = ActiveObject;
        m_activeObject = null;
        if (active is null)
            return;
        m_previousObject = active;
        if (!calledFromDrawnObjectDeselect)
            active.LetGo();
    }

    public void DeselectIfActiveObject(DrawnObject item, bool calledFromDrawnObjectDeselect)
    {
        if (m_activeObject == item)
            DeselectActiveObject(calledFromDrawnObjectDeselect);
    }

    public void SceneChangeCleanup()
    {
        m_downExhangeLootObject = m_activeObject = m_previousObject = m_objectToDrag = null;
        (curShowingLeafBuildingTip, curShowingLeafSellTip) = (null, null);
        m_activeFogArea = null;
        deathCellUnderCursor = null;
        m_playerRecentlyDraggedOrScaled = false;
        m_numTaps = 0;
        State = None;
    }

    private static bool IsInside(float part) =>
        part is >= k_suppressSelectWithinPercentOfScreenEdge and <= 1 - k_suppressSelectWithinPercentOfScreenEdge;

    private void RecordPressPoint(Vector2 point)
    {
        m_playerRecentlyDraggedOrScaled = false;
        m_originalClickPoint = point;
        m_objectToDrag = PressRouter.Instance.Press?.DraggedItem;
        if (ActiveObject is not { } active)
        {
            GuiManager.ErrorMessage("MasterObjectMover: a press point was to be kept without a selected item.");
            return;
        }
        if (CameraManager.Camera.OrNone() is { } camera)
            m_originalClickPointOffsetFromRoot =
                Globals.Vec2(camera.WorldToScreen(active.Root.Position with { Z = 0 })) - m_originalClickPoint;
    }

    private void ResetTapCountAndTimer()
    {
        m_numTaps = 0;
        m_tapTimer.Reset();
    }

    private bool CheckForDoubleTapOn(DrawnObject item)
    {
        bool isDouble = !m_tapTimer.Done && m_numTaps == 2;
        if (m_tapTimer.Done || isDouble)
            m_numTaps = 0;
        m_tapTimer.Reset();
        if (isDouble)
            item.DoubleTapped();
        return isDouble;
    }
}
