/*
 * Takes requests to load the board without changing any of its fields or lists.
 */
namespace Zuvivi.Worlds;

public sealed partial class Board
{
    [Pending] public void LoadNewBoard(Level levelOwner, MapData mapData) { }
    [Pending] public void LoadFromSave_EntitiesLayer() { }
    [Pending] public void LoadBoardLayerFromData(MapTileLayerID layerID, bool skipCellsAlreadyLoadedFromSave) { }
    [Pending] public void LoadCellFromMapData(int xCellIndex, int yCellIndex, MapTileLayerID layerID) { }
    [Pending] public void LoadGroundCellFromData(MapTileLayerID layerID, int boardX, int boardY) { }
    [Pending] public void LoadUnlockGround(int x, int y) { }
    /// <summary>
    /// A new object on each call: changes made to one result do not show up in the next.
    /// </summary>
    [Pending] public SaveData_Board GetSaveDataObject() => new();
}
