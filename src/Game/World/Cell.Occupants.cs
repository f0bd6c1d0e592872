namespace Zuvivi.Worlds;

public sealed partial class Cell
{
    [Pending] public bool CanBeOccupiedBy(DrawnObject item) => false;
    [Pending] public bool CanBeOverlapOccupiedBy(DrawnObject item) => false;
    [Pending] public bool OccupantsCanBePushedOutAndOccupiedBy(DrawnObject pusher) => false;
    [Pending] public bool SetOccupant(DrawnObject item) => false;
    [Pending] public bool SetOverlapOccupant(DrawnObject item) => false;
    [Pending] public void ClearOccupant() { }
    [Pending] public void ClearOverlapOccupant() { }
    [Pending] public void SetOccupant_TryKeyholeEffects() { }
    [Pending] public void TryRemovePendingKeyholeParticles() { }
}
