namespace Zuvivi.Worlds;

/// <summary>
/// A rectangular block of cells: where an item stands, or could stand. Two blocks are equal when they cover the same
/// places.
/// </summary>
public sealed partial class MetaCell : IEquatable<MetaCell>
{
    private const float k_separationToleranceToConsiderSameDistanceApart = 0.001f;

    public MetaCell(int boardX, int boardY, int width, int height) => AlignToCells(boardX, boardY, width, height);

    public MetaCell(Cell targetCell)
        : this(targetCell.m_xIndex, targetCell.m_yIndex, 1, 1) { }

    private MetaCell() { }

    /// <summary>The cells by column and row from the lower left; null when the block couldn't be placed there.</summary>
    public Cell?[,]? Cells { get; private set; }

    public int m_widthInCells { get; private set; } = -1;

    public int m_heightInCells { get; private set; } = -1;

    public int m_xCellIndexLowerLeft { get; private set; } = -1;

    public int m_yCellIndexLowerLeft { get; private set; } = -1;

    /// <summary>The middle in the world.</summary>
    public Vector2 Center { get; private set; }

    /// <summary>The lower left cell.</summary>
    public Cell? Anchor => Cells?[0, 0];

    /// <summary>The upper right cell.</summary>
    public Cell? OppositeAnchor => Cells?[m_widthInCells - 1, m_heightInCells - 1];

    public int Area => m_widthInCells * m_heightInCells;

    public float X => Center.X;

    public float Y => Center.Y;

    public int CellIndex_Right => m_xCellIndexLowerLeft + m_widthInCells - 1;

    public bool HasCell => Cells is not null;

    public bool Occupied => Any(static cell => cell.Occupied);

    public bool Dead => HasAnyDeadCells();

    public bool Alive => !Dead;

    public bool DeadOrFog => HasAnyDeadOrFog();

    private int Top => m_yCellIndexLowerLeft + m_heightInCells - 1;

    /// <summary>A rectangle of the grid to compare others with; it needs no ground and holds no cells.</summary>
    public static MetaCell Covering(int x, int y, int width, int height)
    {
        var area = new MetaCell();
        area.Place(x, y, width, height);
        return area;
    }

    public bool HasAnyDeadCells() => Any(static cell => cell.Dead);

    public bool HasAnyFog() => Any(static cell => cell.Fogged);

    public bool HasAnyDeadOrFog() => Any(static cell => cell.Dead || cell.Fogged);

    /// <summary>Takes the block to a place, if it can be there.</summary>
    public void AlignToCells(int boardX, int boardY, int width, int height)
    {
        if (width < 1 || height < 1)
        {
            GuiManager.ErrorMessage($"Trying to make MetaCell with less than a dimension of 1! Size requested: ({width}, {height})");
            return;
        }
        var board = Board.Instance!;
        if (board.WouldMetaCellBeOutOfBounds_OrOverNullCell(boardX, boardY, width, height, OOBErrorTypeID.ShowIfAnyOOB))
            return;
        Place(boardX, boardY, width, height);
        Cells = new Cell?[width, height];
        for (int x = 0; x < width; x++)
        for (int y = 0; y < height; y++)
            Cells[x, y] = board.GetCell(boardX + x, boardY + y, true, true);
    }

    public bool VerifySizesMatch(DrawnObject item, bool showErrorOnMismatch)
    {
        var definition = item.Definition;
        if (definition is not null && definition.WidthInTiles == m_widthInCells && definition.HeightInTiles == m_heightInCells)
            return true;
        if (showErrorOnMismatch)
            GuiManager.ErrorMessage(
                $"Size mismatch in MetaCell. Object size: [{definition?.WidthInTiles}, {definition?.HeightInTiles}]"
                    + $" and MetaCell Size: [{m_widthInCells}, {m_heightInCells}] obj name:{definition?.TemplateName}"
            );
        return false;
    }

    public bool CanBeOccupiedBy(DrawnObject item) => VerifySizesMatch(item, true) && !Any(cell => !cell.CanBeOccupiedBy(item));

    public bool CanBeOverlapOccupiedBy(DrawnObject item) =>
        VerifySizesMatch(item, true) && !Any(cell => !cell.CanBeOverlapOccupiedBy(item));

    public bool OccupantsCanBePushedOutAndOccupiedBy(DrawnObject pusher) =>
        VerifySizesMatch(pusher, true) && !Any(cell => !cell.OccupantsCanBePushedOutAndOccupiedBy(pusher));

    public void SetOccupant(DrawnObject item)
    {
        if (VerifySizesMatch(item, true))
            foreach (var cell in Present())
                cell.SetOccupant(item);
    }

    public void SetOverlapOccupant(DrawnObject item)
    {
        if (VerifySizesMatch(item, true))
            foreach (var cell in Present())
                cell.SetOverlapOccupant(item);
    }

    /// <summary>Takes the item off, also when it isn't as large as the block.</summary>
    public void Vacate(DrawnObject item)
    {
        VerifySizesMatch(item, true);
        foreach (var cell in Present())
        {
            if (cell.m_occupant == item)
                cell.ClearOccupant();
            else if (cell.m_overlapOccupant == item)
                cell.ClearOverlapOccupant();
        }
    }

    public bool IsFullyOccupiedBy(DrawnObject item, bool requireSizeParity) =>
        (!requireSizeParity || VerifySizesMatch(item, true)) && !Any(cell => cell.m_occupant != item);

    public bool IsOverlapObject(DrawnObject item) => Anchor is { } anchor && anchor.m_overlapOccupant == item;

    /// <summary>The items on it, each once; null when there are none.</summary>
    public List<DrawnObject>? GetOccupants()
    {
        List<DrawnObject>? found = null;
        foreach (var cell in Present())
            if (cell.m_occupant.OrNone() is { } item && found?.Contains(item) != true)
                (found ??= []).Add(item);
        return found;
    }

    public bool Contain(Cell cell) => Any(own => own.m_xIndex == cell.m_xIndex && own.m_yIndex == cell.m_yIndex);

    public void HighlightRed_AnyObstructingCells(DrawnObject item)
    {
        foreach (var cell in Present())
            if (!cell.CanBeOccupiedBy(item))
                cell.HighlightRed();
    }

    public void UnhighlightAnyRedCells()
    {
        foreach (var cell in Present())
            if (cell.HighlightedRed)
                cell.Unhighlight();
    }

    /// <summary>Whether all its cells are what is asked for. Locked keyholes pass only when everything is allowed.</summary>
    public bool MeetsRequirements(bool allowedToHaveOccupiedCells, bool allowedToHaveDeadCells, bool allowStickyCells)
    {
        if (allowedToHaveOccupiedCells && allowedToHaveDeadCells && allowStickyCells)
            return true;
        foreach (var cell in Present())
            if (!IsAllowed(cell, allowedToHaveOccupiedCells, allowedToHaveDeadCells, allowStickyCells))
                return false;
        return true;
    }

    internal static bool IsAllowed(Cell cell, bool occupied, bool dead, bool sticky) =>
        (occupied || !cell.Occupied) && (dead || !cell.Dead && !cell.Fogged) && (sticky || !cell.IsSticky) && !cell.IsLockedKeyhole;

    /// <summary>The dead level of an item placed here: the mean over all cells, and at least 1 when any is dead.</summary>
    public int GetAverageDeathLevel()
    {
        int sum = 0;
        foreach (var cell in Present())
            if (cell.Dead)
                sum += cell.DeathComponent?.DeadLevel?.Level ?? 0;
        return sum > 0 ? Math.Max(sum / Area, 1) : 0;
    }

    /// <summary>Whether it lies beside the other, not only at its corners.</summary>
    public bool SharesXorYOverlap(MetaCell compareTo)
    {
        int left = m_xCellIndexLowerLeft;
        int right = CellIndex_Right;
        int bottom = m_yCellIndexLowerLeft;
        int top = Top;
        int otherLeft = compareTo.m_xCellIndexLowerLeft;
        int otherRight = compareTo.CellIndex_Right;
        int otherBottom = compareTo.m_yCellIndexLowerLeft;
        int otherTop = compareTo.Top;
        return left == otherLeft
            || right == otherRight
            || bottom == otherBottom
            || top == otherTop
            || Between(left, otherLeft, otherRight)
            || Between(right, otherLeft, otherRight)
            || Between(bottom, otherBottom, otherTop)
            || Between(top, otherBottom, otherTop);

        static bool Between(int value, int low, int high) => value > low && value < high;
    }

    /// <summary>How many rings of cells lie between the middles.</summary>
    public float GetCellSeparationInCellRings(MetaCell otherCell)
    {
        var apart = Vector2.Abs(Board.MapWorldToGrid(Center) - Board.MapWorldToGrid(otherCell.Center));
        return Math.Max(apart.X, apart.Y);
    }

    /// <summary>Whether this is clearly nearer to a block than another one is.</summary>
    public bool IsCloserToInCellRingCount(MetaCell otherCell, MetaCell compareTo) =>
        GetCellSeparationInCellRings(compareTo) + k_separationToleranceToConsiderSameDistanceApart
        < otherCell.GetCellSeparationInCellRings(compareTo);

    /// <summary>Whether something here is better pushed to the left by what comes onto the other block.</summary>
    public bool OverlapsLeftwardOn(MetaCell? otherMetaCell) =>
        otherMetaCell is null
        || m_xCellIndexLowerLeft == otherMetaCell.m_xCellIndexLowerLeft && m_widthInCells == otherMetaCell.m_widthInCells
        || CellIndex_Right < otherMetaCell.CellIndex_Right;

    public bool Equals(MetaCell? other) =>
        other is not null
        && m_widthInCells == other.m_widthInCells
        && m_heightInCells == other.m_heightInCells
        && m_xCellIndexLowerLeft == other.m_xCellIndexLowerLeft
        && m_yCellIndexLowerLeft == other.m_yCellIndexLowerLeft;

    public override bool Equals(object? obj) => Equals(obj as MetaCell);

    public override int GetHashCode()
    {
        const int prime = 16777619;
        unchecked
        {
            int center = Hash(Center.X) ^ Hash(Center.Y) << 2;
            return (center ^ prime) * (m_widthInCells ^ prime) * (m_heightInCells ^ prime) * (int)2166136261;
        }

        static int Hash(float value) => value == 0 ? 0 : BitConverter.SingleToInt32Bits(value);
    }

    public override string ToString() =>
        m_widthInCells == 1 && m_heightInCells == 1
            ? $"-=MetaCell=- Size 1, Cell Index: [{m_xCellIndexLowerLeft}, {m_yCellIndexLowerLeft}]"
            : $"-=MetaCell=- Size({m_widthInCells}, {m_heightInCells}) Lower Left Cell Index: [{m_xCellIndexLowerLeft}, {m_yCellIndexLowerLeft}]";

    private void Place(int x, int y, int width, int height)
    {
        (m_xCellIndexLowerLeft, m_yCellIndexLowerLeft, m_widthInCells, m_heightInCells) = (x, y, width, height);
        Center = Board.MapGridToWorld(x + width / 2f, y + height / 2f);
    }

    private bool Any(Predicate<Cell> test)
    {
        foreach (var cell in Present())
            if (test(cell))
                return true;
        return false;
    }

    // Column by column from the left, each from the bottom up.
    private PresentCells Present() => new(Cells);

    /// <summary>Enumerates a block's existing cells. A struct, since searches use thousands of them.</summary>
    private struct PresentCells(Cell?[,]? cells)
    {
        private readonly int height = cells?.GetLength(1) ?? 0;
        private readonly int count = cells?.Length ?? 0;
        private int at = -1;

        public Cell Current { get; private set; } = null!;

        public readonly PresentCells GetEnumerator() => this;

        public bool MoveNext()
        {
            while (++at < count)
            {
                if (!cells![at / height, at % height].Exists())
                    continue;
                Current = cells[at / height, at % height]!;
                return true;
            }
            return false;
        }
    }
}
