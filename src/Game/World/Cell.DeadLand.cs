namespace Zuvivi.Worlds;

public sealed partial class Cell
{
    [Pending] public void AddDeadeningProgress(float percentTowardDead, RangeF maxPossibleDeadLevel) { }
    [Pending] public void MakeDead(int deadLevel) { }
    [Pending] public void TryInstantHeal() { }
    [Pending] public bool TryInfiniteHeal() => false;
    [Pending] public bool TryInfiniteHealNeighbors() => false;
    [Pending] public void CellReturnedToLife() { }
    [Pending] public bool HasAnyLivingNeighbors() => false;
    [Pending] public bool HasAnyEmptyAdjacentLivingCells() => false;
    [Pending] public void TryAddFillDeathColor() { }
    [Pending] public void TryRemoveFillDeathColor() { }
}
