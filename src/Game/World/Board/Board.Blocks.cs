/*
 * Finds blocks of cells, each given by its lower left corner and its size in cells, and tells
 * whether one is left for an item. GetMetaCellNear does the main search: it starts at the cell
 * near a point, collects candidates ring by ring through GetMetaCellRing, and picks one of them at
 * random. The GetEmptyMetaCellNear overloads lead into it, and GetMetaCell_CenteredOn falls back
 * on it where ground is missing. Bounds must be tested before ground, because the ground test
 * indexes m_cells directly. Nothing here writes to the grid or the cell lists.
 */
namespace Zuvivi.Worlds;

// Searches for a block of cells that an item fits on.
public sealed partial class Board
{
    /// <summary>Whether there is no place for an item of that kind.</summary>
    public bool BoardTooFullFor(MatchObjectDefinition? definition)
    {
        // Null, or a kind that needs no cells, never finds the board too full.
        if (definition is not { RequiresCellPlacement: true })
            return false;
        int width = definition.WidthInTiles;
        int height = definition.HeightInTiles;
        // A single cell is enough here; the reserve of two cells demanded below applies to larger
        // items only.
        if (width == 1 && height == 1)
            return !EmptyLivingCells.Exists(cell => cell.Exists() && !cell.IsLockedKeyhole);
        // A quick refusal with two cells in reserve: a 2 x 2 item needs 6 empty living cells, so
        // with 5 the board is full even if a free 2 x 2 block exists.
        if (EmptyLivingCells.Count < width * height + 2)
            return true;
        // It is enough to try these cells as lower left corners, since the corner of a free block
        // must itself be empty and alive.
        foreach (var corner in EmptyLivingCells)
            if (IsFree(corner.m_xIndex, corner.m_yIndex, width, height))
                return false;
        return true;
    }

    /// <summary>The same for an item by its name. The size is that of its parcel, if it is unknown.</summary>
    public bool BoardTooFullFor(string templateName, int width = 1, int height = 1) =>
        BoardTooFullFor(MatchObjectDefinition.GetDefinition(templateName) ?? DrawnObject.GetTemporaryObjectDef(width, height));

    /// <summary>Whether a block would reach off the board or over a position without ground.</summary>
    public bool WouldMetaCellBeOutOfBounds_OrOverNullCell(
        int boardX,
        int boardY,
        int metaCellWidth,
        int metaCellHeight,
        OOBErrorTypeID errorType
    )
    {
        // The corner is tested first because ShowIfLowerLeftAnchorIsOOB reports only this case,
        // while ShowIfAnyOOB reports this one and the next. Missing ground is not reported for any
        // type.
        if (!IsOnGrid(boardX, boardY))
        {
            if (errorType is OOBErrorTypeID.ShowIfLowerLeftAnchorIsOOB or OOBErrorTypeID.ShowIfAnyOOB)
                GuiManager.ErrorMessage($"MetaCell would be out of bounds: [{boardX}, {boardY}]   :(");
            return true;
        }
        // On a board 10 cells wide, a block of width 3 fits at x = 7 (7 + 3 = 10) but not at x =
        // 8.
        if (boardX + metaCellWidth > m_widthInCells || boardY + metaCellHeight > m_heightInCells)
        {
            if (errorType == OOBErrorTypeID.ShowIfAnyOOB)
                GuiManager.ErrorMessage(
                    $"MetaCell would extend over the edge of the board. Lower left of MetaCell cell: [{boardX}, {boardY}]"
                        + $" with dimensions {metaCellWidth} x {metaCellHeight}."
                );
            return true;
        }
        return WouldMetaCellBeOverNullCell(boardX, boardY, metaCellWidth, metaCellHeight);
    }

    /// <summary>
    /// The whole block must lie within the grid, as OverNullCell does not check its indexes. A
    /// width or height of 0 gives false.
    /// </summary>
    public bool WouldMetaCellBeOverNullCell(int boardX, int boardY, int metaCellWidth, int metaCellHeight)
    {
        for (int x = boardX; x < boardX + metaCellWidth; x++)
        for (int y = boardY; y < boardY + metaCellHeight; y++)
            if (OverNullCell(x, y))
                return true;
        return false;
    }

    /// <summary>The block with that lower left corner, or null when it is out of bounds.</summary>
    public MetaCell? GetMetaCell(int boardX, int boardY, int metaCellWidth, int metaCellHeight, OOBErrorTypeID errorType) =>
        WouldMetaCellBeOutOfBounds_OrOverNullCell(boardX, boardY, metaCellWidth, metaCellHeight, errorType)
            ? null
            : new MetaCell(boardX, boardY, metaCellWidth, metaCellHeight);

    /// <summary>The same, but only when it is empty and has no dead land.</summary>
    public MetaCell? GetEmptyMetaCell(int lowerLeftXIndex, int lowerLeftYIndex, int metaWidth, int metaHeight) =>
        GetMetaCell(lowerLeftXIndex, lowerLeftYIndex, metaWidth, metaHeight, OOBErrorTypeID.SuppressErrors) is { } block
        && block.MeetsRequirements(false, false, true)
            ? block
            : null;

    /// <summary>The block of that size around a point, moved onto the board; null only when it is larger than the board.</summary>
    public MetaCell? GetMetaCell_CenteredOn(float worldX, float worldY, int metaWidth, int metaHeight)
    {
        // Also protects the clamps below: a block larger than the board would make their upper
        // limit negative, and Math.Clamp throws when the maximum is below the minimum.
        if (metaWidth > m_widthInCells || metaHeight > m_heightInCells)
            return null;
        var grid = MapWorldToGrid(new Vector2(worldX, worldY));
        // On a board 10 wide, a block of width 2 whose corner came out as 9 is moved to 8.
        int x = Math.Clamp(GetLowerLeftMetaCellCornerIndex(grid.X, metaWidth), 0, m_widthInCells - metaWidth);
        int y = Math.Clamp(GetLowerLeftMetaCellCornerIndex(grid.Y, metaHeight), 0, m_heightInCells - metaHeight);
        // Where ground is missing under the block, the search goes on from the middle of its
        // corner cell over the whole board (-1). Occupied, dead and sticky cells are all allowed,
        // since only ground matters here. The result is still null if no block with ground is
        // found.
        return !WouldMetaCellBeOverNullCell(x, y, metaWidth, metaHeight)
            ? new MetaCell(x, y, metaWidth, metaHeight)
            : GetMetaCellNear(
                1,
                1,
                true,
                -1,
                metaWidth,
                metaHeight,
                CellProximitySearchTypeID.PreferCloser,
                MapGridToWorld(x + 0.5f, y + 0.5f),
                CellAdjacencySearchTypeID.AllowAll,
                true,
                true,
                true
            );
    }

    /// <summary>
    /// An item without a definition is treated as 1 x 1.
    /// </summary>
    public MetaCell? GetMetaCell_CenteredOn(float worldX, float worldY, DrawnObject forObject) =>
        GetMetaCell_CenteredOn(worldX, worldY, forObject.Definition?.WidthInTiles ?? 1, forObject.Definition?.HeightInTiles ?? 1);

    /// <summary>
    /// Where a block begins along one axis that is centred on a coordinate: an odd one on the cell there, an even one on the
    /// nearest joint of the grid.
    /// </summary>
    public static int GetLowerLeftMetaCellCornerIndex(float metaCellCenterCoordinate, int dimensionSizeInCells)
    {
        // Width 3 centred on 5.4 gives 5.4 - 1 = 4.4, so the block begins at 4 and has cell 5 in
        // its middle. The cast cuts toward zero, so -0.4 becomes 0, not -1.
        if ((dimensionSizeInCells & 1) == 1)
            return (int)(metaCellCenterCoordinate - (dimensionSizeInCells - 1) / 2);
        // Width 2 centred on 5.7 begins at 5, around joint 6; centred on 5.3 it begins at 4,
        // around joint 5. For width 4, one more cell is taken off first, so 5.7 gives 4.
        float corner = metaCellCenterCoordinate - (dimensionSizeInCells - 2) / 2;
        return Globals.GetRemainder(corner) > 0.5f ? (int)corner : (int)corner - 1;
    }

    /// <summary>
    /// A screen centre beyond the board yields a cell at its edge, because the centred search moves
    /// the block inside.
    /// </summary>
    public MetaCell? GetClosestMetaCellToScreenCenter()
    {
        var center = GuiManager.GetScreenCenterInWorldSpace();
        return GetMetaCell_CenteredOn(center.X, center.Y, 1, 1);
    }

    /// <summary>
    /// The blocks on the ring so many steps around an inner rectangle. Without overlap, ring 1 are just those that touch
    /// the rectangle from outside.
    /// </summary>
    public List<MetaCell> GetMetaCellRing(
        Cell lowerLeftAnchor,
        int anchorWidth,
        int anchorHeight,
        bool allowOverlapOfCenter,
        int radius,
        int metaWidth,
        int metaHeight,
        bool allowOccupiedCells,
        bool allowDeadCells,
        bool allowStickyCells
    )
    {
        var ring = new List<MetaCell>();
        int x = lowerLeftAnchor.m_xIndex;
        int y = lowerLeftAnchor.m_yIndex;
        // Ring 0 has at most one block, the one whose corner is on the anchor, whatever
        // allowOverlapOfCenter says.
        if (radius < 1)
        {
            Try(x, y, OOBErrorTypeID.ShowIfLowerLeftAnchorIsOOB);
            return ring;
        }
        // Positions are lower left corners and blocks extend right and up, so only the left and
        // lower sides need extra distance. With the anchor at x = 5, an inner width of 1, block
        // width 2 and radius 1, the ring runs from x = 3 (cells 3 and 4) to x = 6 (cells 6 and 7).
        // With overlap allowed it begins at 4, and that block covers cell 5.
        int before = allowOverlapOfCenter ? 0 : 1;
        var places = new Ring(
            x - radius - before * (metaWidth - 1),
            y - radius - before * (metaHeight - 1),
            x + radius + Math.Max(anchorWidth, 1) - 1,
            y + radius + Math.Max(anchorHeight, 1) - 1
        );
        // Near an edge, parts of the ring normally lie off the board, so those positions are
        // dropped without a message.
        foreach (var (atX, atY) in places)
            Try(atX, atY, OOBErrorTypeID.SuppressErrors);
        return ring;

        void Try(int atX, int atY, OOBErrorTypeID errorType)
        {
            // This order matters: IsAllowedAt reads the cells without testing for bounds or null.
            if (!WouldMetaCellBeOutOfBounds_OrOverNullCell(atX, atY, metaWidth, metaHeight, errorType) && IsAllowedAt(atX, atY))
                ring.Add(new MetaCell(atX, atY, metaWidth, metaHeight));
        }

        // Called for every position in range, so it allocates no block.
        bool IsAllowedAt(int left, int bottom)
        {
            // With everything allowed no cell has to be read, as Try has already made sure of the
            // ground.
            if (allowOccupiedCells && allowDeadCells && allowStickyCells)
                return true;
            for (int atX = left; atX < left + metaWidth; atX++)
            for (int atY = bottom; atY < bottom + metaHeight; atY++)
                if (!MetaCell.IsAllowed(m_cells[atX][atY]!, allowOccupiedCells, allowDeadCells, allowStickyCells))
                    return false;
            return true;
        }
    }

    /// <summary>
    /// Takes the inner rectangle from an existing block; one without an anchor has no ring, so the
    /// list is empty.
    /// </summary>
    public List<MetaCell> GetMetaCellRing(
        MetaCell around,
        bool allowOverlapOfCenter,
        int radius,
        int metaWidth,
        int metaHeight,
        bool allowOccupiedCells,
        bool allowDeadCells,
        bool allowStickyCells
    ) =>
        around.Anchor is { } anchor
            ? GetMetaCellRing(
                anchor,
                around.m_widthInCells,
                around.m_heightInCells,
                allowOverlapOfCenter,
                radius,
                metaWidth,
                metaHeight,
                allowOccupiedCells,
                allowDeadCells,
                allowStickyCells
            )
            : [];

    /// <summary>The placement search that all others call: ring by ring around an inner rectangle.</summary>
    /// <param name="maxSearchCellRadius">How far to look; negative for the whole board.</param>
    public MetaCell? GetMetaCellNear(
        int innerCellWidth,
        int innerCellHeight,
        bool allowOverlapOfCenter,
        int maxSearchCellRadius,
        int metaWidth,
        int metaHeight,
        CellProximitySearchTypeID searchType,
        Vector2 lowerLeftCellSearchAnchorWorld,
        CellAdjacencySearchTypeID adjacencyPreference,
        bool allowDeadCells,
        bool allowOccupiedCells,
        bool allowStickyCells
    )
    {
        // Without a cell near the point there is no centre for the rings, and the search ends with
        // null.
        if (GetCellNear(lowerLeftCellSearchAnchorWorld.X, lowerLeftCellSearchAnchorWorld.Y) is not { } anchor)
            return null;
        int innerWidth = Math.Max(innerCellWidth, 1);
        int innerHeight = Math.Max(innerCellHeight, 1);
        // Radius 0 is always included, so a maximum of 0 still tries the anchor itself.
        int last = maxSearchCellRadius < 0 ? MaxCellCountToEdgeOfBoardFrom(anchor) : maxSearchCellRadius;
        var found = new List<MetaCell>();
        for (int radius = 0; radius <= last; radius++)
        {
            var ring = GetMetaCellRing(
                anchor,
                innerWidth,
                innerHeight,
                allowOverlapOfCenter,
                radius,
                metaWidth,
                metaHeight,
                allowOccupiedCells,
                allowDeadCells,
                allowStickyCells
            );
            // An empty ring does not end the search. If rings 0 and 1 have nothing and ring 2 has
            // three blocks, PreferCloser chooses among those three.
            if (ring.Count == 0)
                continue;
            if (searchType == CellProximitySearchTypeID.PreferCloser)
            {
                found = ring;
                break;
            }
            // Any other search type adds no candidates and shows a message for each ring that had
            // some.
            if (searchType == CellProximitySearchTypeID.RandomFromAll)
                found.AddRange(ring);
            else
                GuiManager.ErrorMessage("In Board::GetEmptyMetaCellNear(), encountered an unhandled search type: " + searchType);
        }
        // A preference, not a demand: if no candidate overlaps the inner rectangle in x or y, all
        // of them stay. After PreferCloser only the nearest ring is filtered, so a diagonal block
        // there wins over a straight one farther out.
        if (
            adjacencyPreference == CellAdjacencySearchTypeID.PreferAdjacent
            && found.Count > 0
            && GetListWithRemovedNonAdjacentCells(found, MetaCell.Covering(anchor.m_xIndex, anchor.m_yIndex, innerWidth, innerHeight))
                is { Count: > 0 } beside
        )
            found = beside;
        // The list can be empty here, when no ring had a suitable block.
        return Globals.RandomElement(found);
    }

    public MetaCell? GetEmptyMetaCellNear(
        MetaCell searchAround,
        bool allowOverlapOfCenter,
        int searchCellRadius,
        int metaWidth,
        int metaHeight,
        CellProximitySearchTypeID searchType,
        CellAdjacencySearchTypeID adjacencyPreference,
        bool allowDeadCells,
        bool allowStickyCells
    ) =>
        searchAround.Anchor is { } anchor
            ? GetEmptyMetaCellNear(
                searchAround.m_widthInCells,
                searchAround.m_heightInCells,
                allowOverlapOfCenter,
                searchCellRadius,
                metaWidth,
                metaHeight,
                searchType,
                anchor.Center,
                adjacencyPreference,
                allowDeadCells,
                allowStickyCells
            )
            : null;

    /// <summary>
    /// Fixes allowOccupiedCells to false; dead and sticky cells remain the caller's choice.
    /// </summary>
    public MetaCell? GetEmptyMetaCellNear(
        int innerCellWidth,
        int innerCellHeight,
        bool allowOverlapOfCenter,
        int maxSearchCellRadius,
        int metaWidth,
        int metaHeight,
        CellProximitySearchTypeID searchType,
        Vector2 lowerLeftCellSearchAnchorWorld,
        CellAdjacencySearchTypeID adjacencyPreference,
        bool allowDeadCells,
        bool allowStickyCells
    ) =>
        GetMetaCellNear(
            innerCellWidth,
            innerCellHeight,
            allowOverlapOfCenter,
            maxSearchCellRadius,
            metaWidth,
            metaHeight,
            searchType,
            lowerLeftCellSearchAnchorWorld,
            adjacencyPreference,
            allowDeadCells,
            false,
            allowStickyCells
        );

    /// <summary>
    /// Builds a new list and leaves metaCells as it was, which lets GetMetaCellNear fall back on
    /// its full list.
    /// </summary>
    public List<MetaCell> GetListWithRemovedNonAdjacentCells(List<MetaCell> metaCells, MetaCell compareTo) =>
        metaCells.FindAll(block => block.SharesXorYOverlap(compareTo));

    /// <summary>The blocks on which items of that kind stand.</summary>
    public List<MetaCell> GetMetaCellsWithOccupantOfType(MatchObjectDefinition defToMatch, bool allowDeadCells) =>
        [.. ItemsOnLand(allowDeadCells).Where(item => item.Definition == defToMatch).Select(item => item.m_metaCell!)];

    /// <summary>The blocks on which items of a merge chain stand; with a place in the chain given, only those nearest to it.</summary>
    public List<MetaCell> GetMetaCellsWithOccupantOfSameChainAs(string chain, int chainIndexToBiasToward, bool allowDeadCells)
    {
        var items = ItemsOnLand(allowDeadCells)
            .Where(item => item.Definition is { HasChain: true } kind && kind.EnglishChainName == chain)
            .ToList();
        // A negative index means no preference. The count is tested because Min throws on an empty
        // list.
        if (chainIndexToBiasToward >= 0 && items.Count > 0)
        {
            // For index 3 and items at places 2, 4, 4 and 6, the smallest distance is 1, so 2 and
            // both 4s stay. Ties on either side are kept.
            int nearest = items.Min(Distance);
            items.RemoveAll(item => Distance(item) != nearest);
        }
        return items.ConvertAll(item => item.m_metaCell!);

        int Distance(DrawnObject item) => Math.Abs(item.Definition!.ChainPosition - chainIndexToBiasToward);
    }

    /// <summary>
    /// Runs lazily over the board's own lists, so these must not change during the loop; both
    /// callers copy the results into a list at once.
    /// </summary>
    private IEnumerable<DrawnObject> ItemsOnLand(bool alsoDead)
    {
        foreach (var cell in alsoDead ? LivingCells.Concat(DeadCells) : LivingCells)
            if (cell.m_occupant.OrNone() is { m_metaCell: { } block } item && block.Anchor == cell)
                yield return item;
    }

    /// <summary>
    /// Expects a corner that is on the grid, as BoardTooFullFor passes; only the right and upper
    /// ends are checked.
    /// </summary>
    private bool IsFree(int left, int bottom, int width, int height)
    {
        if (left + width > m_widthInCells || bottom + height > m_heightInCells)
            return false;
        // The pattern also fails for null, so a position without ground is not free, and neither
        // is a fogged cell or a locked keyhole.
        for (int x = left; x < left + width; x++)
        for (int y = bottom; y < bottom + height; y++)
            if (m_cells[x][y] is not { EmptyAndAlive: true, Fogged: false, IsLockedKeyhole: false })
                return false;
        return true;
    }
}
