/*
 * The calls for selecting an item, dragging it, settling it in a cell and showing feedback on the
 * way. Here their bodies are empty or return a fixed false or null, so a call leaves the item, its
 * cell and its push list as they were. Code that drags has to treat those results as "not placed"
 * and "no target". Four of the methods are virtual, so a subclass may answer differently.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    [Pending] public virtual void Select() { }
    [Pending] public virtual void Deselect() { }
    [Pending] public void StartingDrag() { }
    [Pending] public void OnDrag(float deltaX, float deltaY) { }
    [Pending] public void PlayerDroppedFromDrag() { }
    /// <summary>
    /// The block may be null here, unlike in OccupyMetaCell and VacateMetaCell's other partners
    /// that take a cell. Both flags are off unless the caller names them.
    /// </summary>
    [Pending] public void UpdateDragOrClickTargetCell(MetaCell? block, bool showGreenArrow = false, bool occupyAtOnce = false) { }
    /// <summary>
    /// False tells the caller that the item was not placed, so it must not count on the cell being
    /// taken.
    /// </summary>
    [Pending] public bool TryOccupyTargetCell() => false;
    [Pending] public bool TryOverlapOccupyTargetCell() => false;
    [Pending] public void OccupyMetaCell(MetaCell block, bool overlapSlot = false) { }
    [Pending] public void OverlapOccupyMetaCell(MetaCell block) { }
    [Pending] public void VacateMetaCell() { }
    [Pending] public bool TryOccupyTargetMetaCellByPushingOccupants() => false;
    [Pending] public void TryOccupyTargetMetaCellByPushingOccupants_OtherwiseInvalidPlacementDrop() { }
    [Pending] public void InvalidPlacementDrop() { }
    [Pending] public void ForcePushHomelessObjectToNewLocationOrOrb(MetaCell nearBlock) { }
    /// <summary>
    /// False means that neither a swap nor a match took place.
    /// </summary>
    [Pending] public bool TrySwapObjectWith_OrMatchOverlap(DrawnObject other) => false;
    [Pending] public bool SwapMetaCellsWith(DrawnObject other) => false;
    [Pending] public void UpdatePushListForNewTargetMetaCell() { }
    [Pending] public void AddToPushList(DrawnObject item, MetaCell pushZone) { }
    [Pending] public void RemoveFromPushList(int index) { }
    [Pending] public void ClearCurrentPushList() { }
    /// <summary>
    /// Callers must check for null before handing the result to DroppedOnPotentialActionObject,
    /// which needs a target; UpdateDragTargetFeedback accepts null.
    /// </summary>
    [Pending] public DrawnObject? GetDropTarget() => null;
    [Pending] public void CheckForDropOnMonsterActionTarget(bool showFeedbackText) { }
    [Pending] public virtual bool UpdateDragTargetFeedback(DrawnObject? target) => false;
    [Pending] public virtual void DroppedOnPotentialActionObject(DrawnObject target, bool showText) { }
    [Pending] public void ShowDropTargetHighlight(DrawnObject target, string text, bool hideInfo) { }
    [Pending] public void HideDropTargetHighlightAndInfo() { }
    [Pending] public void HighlightGreen() { }
    [Pending] public void HighlightGreen(DrawnObject item) { }
    [Pending] public bool SetGridObjectHighlight(string baseName) => false;
    [Pending] public void RemoveHighlight() { }
    [Pending] public void AddGreenArrow(Vector2 point) { }
    [Pending] public void RemoveGreenArrow() { }
    [Pending] public void ShowDeadDropAutoTapTargetFeedback() { }
    [Pending] public bool CheckForDeadDropAutoTapConditions() => false;
    [Pending] public void HideAnyDeadDropAutoTargetFeedback() { }
}
