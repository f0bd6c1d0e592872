namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class Board
{
    public static Vector2 MapGridToWorldNoOffset(float x, float y) => MapGridToWorld(x, y);

    /// <summary>Nothing may be dropped off the grid inside this box any more, at whatever depth.</summary>
    public void AddBoardForbiddenAreas(Bounds? area)
    {
        if (area is { } box)
            (m_boundsForbiddenAreas ??= []).Add(new Bounds(box.Center, box.Extents with { Z = 9999 / 2f }));
    }

    public Cell? GetRandomEmptyCell() => Globals.RandomElement(EmptyCells);

    public void RemoveOccupiedCells(List<Cell> cells) => cells.RemoveAll(cell => cell.Occupied);

    public void RemoveDeadCells(List<Cell> cells) => cells.RemoveAll(cell => cell.DeathComponent is not null);

    /// <summary>Loads what a second map of the same size has in a layer, wherever there is no fog.</summary>
    public void AdditivelyAddBoardLayerFromData(MapTileLayerID layerID, MapData mapData)
    {
        for (int x = 0; x < m_widthInCells; x++)
        for (int y = 0; y < m_heightInCells; y++)
            if (m_fogMap!.IsClearAt(x, y))
                LoadTile(mapData[layerID][x][y], x, y, layerID);
    }

    /// <summary>Healed cells when the board had loaded.</summary>
    public int GetInitialHealedCellCount() => _initialHealedCellCount;

    public MetaCell? GetMetaCell_WithLowerLeftIndex(
        int lowerLeftXIndex,
        int lowerLeftYIndex,
        int metaWidth,
        int metaHeight,
        OOBErrorTypeID errorType
    ) => GetMetaCell(lowerLeftXIndex, lowerLeftYIndex, metaWidth, metaHeight, errorType);
}
