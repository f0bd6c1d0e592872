/*
 * Answers questions about blocks of cells with fixed results that depend on neither the arguments
 * nor the cell lists. Yes-or-no questions get false, requests for one block get null, and requests
 * for several get an empty list. Callers therefore have to handle null and empty results from
 * these signatures.
 */
namespace Zuvivi.Worlds;

public sealed partial class Board
{
    /// <summary>
    /// False for every definition, null included, so this answer alone holds back no item.
    /// </summary>
    [Pending] public bool BoardTooFullFor(MatchObjectDefinition? definition) => false;
    [Pending] public bool BoardTooFullFor(string templateName) => false;
    /// <summary>
    /// False here does not promise a block: GetMetaCell with the same arguments still returns null.
    /// </summary>
    [Pending] public bool WouldMetaCellBeOutOfBounds_OrOverNullCell(int boardX, int boardY, int metaCellWidth, int metaCellHeight, OOBErrorTypeID errorType) => false;
    [Pending] public bool WouldMetaCellBeOverNullCell(int boardX, int boardY, int metaCellWidth, int metaCellHeight, bool errorIfNull) => false;
    /// <summary>
    /// The errorType has no influence: null comes back without a message.
    /// </summary>
    [Pending] public MetaCell? GetMetaCell(int boardX, int boardY, int metaCellWidth, int metaCellHeight, OOBErrorTypeID errorType) => null;
    [Pending] public MetaCell? GetMetaCell_WithLowerLeftIndex(int lowerLeftXIndex, int lowerLeftYIndex, int metaWidth, int metaHeight, OOBErrorTypeID errorType) => null;
    [Pending] public MetaCell? GetEmptyMetaCell(int lowerLeftXIndex, int lowerLeftYIndex, int metaWidth, int metaHeight) => null;
    [Pending] public MetaCell? GetMetaCell_CenteredOn(float worldX, float worldY, int metaWidth, int metaHeight, bool errorIfOverNullCell = false) => null;
    [Pending] public MetaCell? GetMetaCell_CenteredOn(float worldX, float worldY, DrawnObject forObject, bool errorIfOverNullCell = false) => null;
    [Pending] public MetaCell? GetClosestMetaCellToScreenCenter() => null;
    /// <summary>
    /// Each call creates a new list, so a caller may add to the result without affecting another
    /// caller.
    /// </summary>
    [Pending] public List<MetaCell> GetMetaCellRing(Cell lowerLeftAnchor, int anchorWidth, int anchorHeight, bool allowOverlapOfCenter, int radius, int metaWidth, int metaHeight, bool allowOccupiedCells, bool allowDeadCells, bool allowStickyCells) => [];
    [Pending] public List<MetaCell> GetMetaCellRing(MetaCell around, bool allowOverlapOfCenter, int radius, int metaWidth, int metaHeight, bool allowOccupiedCells, bool allowDeadCells, bool allowStickyCells) => [];
    /// <summary>
    /// Null for any radius, negative ones included, and for any combination of the three allow
    /// flags.
    /// </summary>
    [Pending] public MetaCell? GetMetaCellNear(int innerCellWidth, int innerCellHeight, bool allowOverlapOfCenter, int maxSearchCellRadius, int metaWidth, int metaHeight, CellProximitySearchTypeID searchType, Vector2 lowerLeftCellSearchAnchorWorld, CellAdjacencySearchTypeID adjacencyPreference, bool allowDeadCells, bool allowOccupiedCells, bool allowStickyCells) => null;
    [Pending] public MetaCell? GetEmptyMetaCellNear(MetaCell searchAround, bool allowOverlapOfCenter, int searchCellRadius, int metaWidth, int metaHeight, CellProximitySearchTypeID searchType, CellAdjacencySearchTypeID adjacencyPreference, bool allowDeadCells, bool allowStickyCells) => null;
    [Pending] public MetaCell? GetEmptyMetaCellNear(int innerCellWidth, int innerCellHeight, bool allowOverlapOfCenter, int maxSearchCellRadius, int metaWidth, int metaHeight, CellProximitySearchTypeID searchType, Vector2 lowerLeftCellSearchAnchorWorld, CellAdjacencySearchTypeID adjacencyPreference, bool allowDeadCells, bool allowStickyCells) => null;
    /// <summary>
    /// The result is a separate empty list; the list passed in keeps its blocks.
    /// </summary>
    [Pending] public List<MetaCell> GetListWithRemovedNonAdjacentCells(List<MetaCell> metaCells, MetaCell compareTo) => [];
    [Pending] public List<MetaCell> GetMetaCellsWithOccupantOfType(MatchObjectDefinition defToMatch, bool allowDeadCells) => [];
    /// <summary>
    /// The chain and the index to bias toward are not read, so an unknown chain gives the same
    /// empty list as a known one.
    /// </summary>
    [Pending] public List<MetaCell> GetMetaCellsWithOccupantOfSameChainAs(string chain, int chainIndexToBiasToward, bool allowDeadCells) => [];
}
