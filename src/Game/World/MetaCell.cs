namespace Zuvivi.Worlds;

/// <summary>A rectangular block of cells: where an item stands, or could stand.</summary>
public sealed partial class MetaCell
{
    public Cell?[,]? Cells;
    public int m_widthInCells = -1;
    public int m_heightInCells = -1;
    public int m_xCellIndexLowerLeft = -1;
    public int m_yCellIndexLowerLeft = -1;
    public Vector2 Center;

    public MetaCell(int boardX, int boardY, int width, int height) => AlignToCells(boardX, boardY, width, height);

    public MetaCell(Cell targetCell) : this(targetCell.m_xIndex, targetCell.m_yIndex, 1, 1)
    {
    }

    public int Area => m_widthInCells * m_heightInCells;

    public float X => Center.X;

    public float Y => Center.Y;

    public int CellIndex_Right => m_xCellIndexLowerLeft + m_widthInCells - 1;

    public bool HasCell => Cells is not null;

    [Pending] public Cell? Anchor => Cells?[0, 0];
    [Pending] public Cell? OppositeAnchor => Cells?[m_widthInCells - 1, m_heightInCells - 1];
    [Pending] public bool Occupied => false;
    [Pending] public bool Dead => false;
    [Pending] public bool Alive => !Dead;
    [Pending] public bool DeadOrFog => false;
    [Pending] public bool HasAnyDeadCells() => Dead;
    [Pending] public bool HasAnyDeadOrFog() => DeadOrFog;
    [Pending] public void AlignToCells(int boardX, int boardY, int width, int height) { }
    [Pending] public bool VerifySizesMatch(DrawnObject item, bool showErrorOnMismatch) => false;
    [Pending] public bool CanBeOccupiedBy(DrawnObject item) => false;
    [Pending] public bool CanBeOverlapOccupiedBy(DrawnObject item) => false;
    [Pending] public bool OccupantsCanBePushedOutAndOccupiedBy(DrawnObject pusher) => false;
    [Pending] public void SetOccupant(DrawnObject item) { }
    [Pending] public void SetOverlapOccupant(DrawnObject item) { }
    [Pending] public void Vacate(DrawnObject item) { }
    [Pending] public bool IsFullyOccupiedBy(DrawnObject item, bool requireSizeParity) => false;
    [Pending] public bool IsOverlapObject(DrawnObject item) => false;
    [Pending] public List<DrawnObject>? GetOccupants() => null;
    [Pending] public bool Contain(Cell cell) => false;
    [Pending] public void HighlightRed_AnyObstructingCells(DrawnObject item) { }
    [Pending] public void UnhighlightAnyRedCells() { }
    [Pending] public bool MeetsRequirements(bool allowedToHaveOccupiedCells, bool allowedToHaveDeadCells, bool allowStickyCells) => false;
    [Pending] public int GetAverageDeathLevel() => 0;
    [Pending] public bool SharesXorYOverlap(MetaCell compareTo) => false;
    [Pending] public float GetCellSeparationInCellRings(MetaCell otherCell) => 0;
    [Pending] public bool IsCloserToInCellRingCount(MetaCell otherCell, MetaCell compareTo) => false;
    [Pending] public bool OverlapsLeftwardOn(MetaCell? otherMetaCell) => false;
    [Pending] public void FindAvailableMatchesFor_Recursive(MatchObjectDefinition definition, ref List<DrawnObject>? matchPartners, DrawnObject requesterToIgnore) { }
    [Pending] public void FindAvailableMatchesFor_Recursive_NoReservation(MatchObjectDefinition definition, ref List<DrawnObject>? matchPartners, DrawnObject requesterToIgnore, List<Cell> cellsChecked) { }
}
