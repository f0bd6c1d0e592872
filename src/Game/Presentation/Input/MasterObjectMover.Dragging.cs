using static Zuvivi.Presentation.ObjectMovementStateID;

namespace Zuvivi.Presentation;

// Items being dragged, or sent to the pointer.
public sealed partial class MasterObjectMover
{
    private const float StepOfSearch = 0.25f;

    private Vector2 m_draggedTo;

    private void TryInitiatingObjectDrag(DrawnObject item)
    {
        if (!HasMovedTooFar)
            return;
        if (!item.IsInADraggableState())
        {
            // It flew by when the hand took what lies below.
            var pressedAt = m_originalClickPoint;
            if (m_objectToDrag.OrNone() is not { } below || !below.IsInADraggableState() || !TrySelectObject(below))
                return;
            RecordPressPoint(pressedAt);
            item = below;
        }
        State = ObjectDragging;
        m_draggedTo = item.Position2D;
        item.StartingDrag();
        // A quick hand lets go in the next frame.
        Drag(item);
    }

    private void Drag(DrawnObject item)
    {
        if (!IsHeld)
        {
            item.PlayerDroppedFromDrag();
            DeselectActiveObject(false);
            return;
        }
        if (CameraManager.Camera.OrNone() is not { } camera)
            return;
        // The item keeps its offset from the pointer.
        var pixel = new Vector2(
            InputManager.MouseFingerX + (int)m_originalClickPointOffsetFromRoot.X,
            InputManager.MouseFingerY + (int)m_originalClickPointOffsetFromRoot.Y
        );
        var target = Globals.Vec2(camera.ScreenToWorld(pixel));
        // Grid items fly from cell to cell; others follow the pointer.
        if (item.RequiresCellPlacement && Board.Instance is { } board && FindPlace(board, target) is { } place)
        {
            var meant = PlaceMeantBy(place, item);
            item.BringTo(board.GetMetaCell_CenteredOn(meant.X, meant.Y, item), showGreenArrow: false);
        }
        m_draggedTo = target;
        if (!MayDragTo(target) || !item.Dragging_CanBeMovedMOM)
            return;
        var before = Globals.Vec2(item.Root.Position);
        item.SetRootPosition(target);
        var way = Globals.Vec2(item.Root.Position) - before;
        item.OnDrag(way.X, way.Y);
    }

    /// <summary>
    /// Where a grid item goes: to the target, or to the cell under the pointer when the target, below the grip, is beyond the shore or
    /// what a lesson allows. Further out it stays on the last cell that the hand has crossed, however quick it was.
    /// </summary>
    private Vector2? FindPlace(Board board, Vector2 target)
    {
        if (IsPlace(target))
            return target;
        if (Globals.Vec2(InputManager.MouseFingerPositionWorldSpace) is var pointed && IsPlace(pointed))
            return pointed;
        int steps = 1 + (int)(Vector2.Distance(m_draggedTo, target) / StepOfSearch);
        for (int i = steps - 1; i > 0; i--)
            if (Vector2.Lerp(m_draggedTo, target, (float)i / steps) is var crossed && IsPlace(crossed))
                return crossed;
        return null;

        bool IsPlace(Vector2 point) => MayDragTo(point) && board.InBounds_WorldSpace(point, alsoCheckForNullInternalCells: true);
    }

    /// <summary>A tap on the ground sends the selected item there.</summary>
    private void SendToPointer(DrawnObject item)
    {
        var target = Globals.Vec2(InputManager.MouseFingerPositionWorldSpace);
        if (Board.Instance is not { } board || !board.InBounds_WorldSpace(target, alsoCheckForNullInternalCells: true))
        {
            KeepSelected();
            return;
        }
        target = PlaceMeantBy(target, item);
        if (item.RequiresCellPlacement)
        {
            var block = board.GetMetaCell_CenteredOn(target.X, target.Y, item);
            if (
                block is null
                || !item.IsInADraggableState()
                || !block.CanBeOccupiedBy(item)
                || block.IsFullyOccupiedBy(item, requireSizeParity: true)
            )
            {
                DeselectActiveObject(false);
                ResetTapCountAndTimer();
                return;
            }
            item.BringTo(block, showGreenArrow: true);
        }
        else if (item.Idle && item.IsInADraggableState())
        {
            item.Flight.To(target, showArrow: true, isByHand: true);
        }
        DeselectActiveObject(false);
    }

    // Whoever double-clicks on something there wants an elf to come.
    private static void TellOfGreyLand()
    {
        if (
            PressRouter.Instance.Press is not { FirstClick: { } first, IsNew: true, ItemTakenAt: null } press
            || press.ClickingSince < first.At
            || Lessons.IsTutoring()
        )
            return;
        var at = InputManager.MouseFingerPositionWorldSpace;
        var wanted = Globals
            .GetObjectsUnderWorldPoint(at.X, at.Y)
            .Find(static item =>
                item is { Dead: true, InFog: false }
                && !item.DeathComponent!.IsImmune
                && item.Definition is { ZuviviBreakable: true } or { HarvestLoot: not null }
            );
        FloatingText.CreateInfoText(LocalizedText.Info_HealFirst, InfoTextColorID.Red, wanted);
    }

    private void CheckDeadLandAndClouds()
    {
        deathCellUnderCursor = null;
        if (ActiveObject is not null || !GuidePlayManager.IsNoPlay || InputManager.CellUnderCursor is not { Fogged: false } cell)
            return;
        if (cell.Dead)
        {
            deathCellUnderCursor = cell;
            cell.DeathComponent?.TryShowMeterFromPlayerTouch();
            State = None;
        }
        else if (
            Game.InAnEventArea
            && cell is { IsKeyhole: true }
            && cell.KeyObjectSilhoutte.OrNone() is { } key
            && KXEventManager.GetCurrentUnlockCloudGem(cell.KeyedFogGroupId) is > 0 and var cost
        )
        {
            UIManager.Instance?.OpenUIPanel(
                new UIPanelData_OpenMysteriousCloud(
                    true,
                    cost,
                    () => key.PayUnlockKeyObject(cost),
                    LocalizedText.KeyCloudUnlock,
                    LocalizedText.KeyCloudUnlockText
                ),
                UILayer.Popup,
                ShowUIType.AddLast,
                hideFirstUI: true
            );
        }
    }
}
