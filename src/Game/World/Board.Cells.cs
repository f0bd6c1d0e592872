/*
 * Answers searches for cells and points with fixed results: null for a cell, 0 for a distance, and
 * the given position for a point near it.
 */
namespace Zuvivi.Worlds;

public sealed partial class Board
{
    [Pending] public Cell? GetCellNear(float nearWorldX, float nearWorldY) => null;
    [Pending] public List<Cell> GetCellRing(Cell center, int radius) => [];
    [Pending] public int MaxCellCountToEdgeOfBoardFrom(Cell start) => 0;
    [Pending] public Cell? GetEmptyCellNear(Vector2 nearPosition, int searchCellRadius, CellProximitySearchTypeID searchType, bool allowDeadCells) => null;
    /// <summary>
    /// Hands back nearPosition unchanged, so the result does not show whether an empty cell is
    /// there.
    /// </summary>
    [Pending] public Vector2 GetEmptyWorldPointNear(Vector2 nearPosition, int searchCellRadius, CellProximitySearchTypeID searchType, bool allowDeadCells) => nearPosition;
    [Pending] public Vector2 GetWorldPointNear(Vector2 nearPosition, int searchCellRadius) => nearPosition;
    [Pending] public Cell? GetRandomEmptyCell() => null;
    [Pending] public Cell? GetRandomEmptyLivingCell() => null;
    [Pending] public Cell? GetRandomLivingCell(bool preferEmpty) => null;
    /// <summary>
    /// The default vector is (0, 0), whatever the size of the board.
    /// </summary>
    [Pending] public Vector2 GetRandomPointOnInternalGridJoint() => default;
    [Pending] public Vector2 GetRandomPointByLivingCell() => default;
    /// <summary>
    /// Null rather than an empty list, unlike GetCellRing, so check before counting.
    /// </summary>
    [Pending] public List<Cell>? GetDeadCellsClosestTo(Vector2 searchStart, int numToFind, DeadCellSearchID deadSearchType) => null;
    [Pending] public void RemoveOccupiedCells(List<Cell> cells) { }
    [Pending] public void RemoveDeadCells(List<Cell> cells) { }
    [Pending] public void UpdateOffGridMatchLocations(List<DrawnObject> objectsOfType) { }
}
