/*
 * Judges the state of the land, partly from the lengths of the board's cell lists and partly with
 * fixed answers.
 */
namespace Zuvivi.Worlds;

public sealed partial class Board
{
    public bool HasDeadCells => DeadCells.Count > 0;

    /// <summary>
    /// With 5 empty living cells this is true, with 6 it is false.
    /// </summary>
    public bool BoardTooFullForBeingToMakeNewObjects => EmptyLivingCells.Count < 6;

    /// <summary>
    /// The lower limit leaves a gap: at 4 or 5 empty living cells harvesting is possible while
    /// making new objects is not.
    /// </summary>
    public bool BoardTooFullForBeingToHarvest => EmptyLivingCells.Count < 4;

    [Pending] public Component_FilledWithDeath? AddDeathComponentToCell(Cell? cell) => null;
    [Pending] public bool IsAllLandHealed_ExcludingFoggedPremium() => false;
    [Pending] public float GetAllDeathValue() => 0;
    [Pending] public void TryAddLevelDyingVFX() { }
    [Pending] public void TryRemoveLevelDyingVFX() { }
    [Pending] public void SetLandHealthStats(out int unhealedCellCount, out int healedCellCount, out int foggedCellCount) { unhealedCellCount = healedCellCount = foggedCellCount = 0; }
    [Pending] public int GetHealedCellCount() => 0;
    [Pending] public int GetInitialHealedCellCount() => 0;
    [Pending] public DrawnObject? isOccupyCell(int xCell, int yCell) => null;
}
