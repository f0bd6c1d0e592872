namespace Zuvivi.Worlds;

public sealed partial class Cell
{
    [Pending] public void RecursiveFindMatches(MatchObjectDefinition definition, ref List<DrawnObject>? matchPartners, DrawnObject requestor) { }
    [Pending] public void RecursiveFindMatches_NoReservation(MatchObjectDefinition definition, ref List<DrawnObject>? matchPartners, DrawnObject requestor, List<Cell> cellsChecked) { }
    [Pending] public void IsSameObjectWith(MatchObjectDefinition definition, ref List<DrawnObject>? sameObjects) { }
    [Pending] public void FindAvailableMatchesFor_OffGrid(DrawnObject masterObject, ref List<DrawnObject>? matchPartners, DrawnObject requesterToIgnore) { }
    [Pending] public bool CheckForOffGridMatchPartners(DrawnObject masterObject, ref List<DrawnObject>? matchPartners, DrawnObject requesterToIgnore) => false;
    [Pending] public void RecursiveFindMatches_OffGrid(DrawnObject masterObject, ref List<DrawnObject>? matchPartners, DrawnObject requesterToIgnore) { }
    [Pending] public void AddOffGridMatchObject(DrawnObject item) { }
    [Pending] public void ClearOffGridMatchObjects() { }
    [Pending] public List<DrawnObject> GetOffGridObjectsAboveMe() => [];
}
