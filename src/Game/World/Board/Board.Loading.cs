/*
 * Builds the level's board from its map and, where there is one, from the player's save.
 * LoadNewBoard sets the order: it marks the saved positions, makes the fog, lays the ground,
 * restores saved cells, and then takes dead land and entities from the map only where no saved
 * record exists. All layers pass through LoadTile, which also serves places loaded one at a time
 * later on. GetSaveDataObject writes the open cells and the fog back into a record, and the camera
 * methods choose the first view.
 */
namespace Zuvivi.Worlds;

// Builds the board from its map and from what was saved.
public sealed partial class Board
{
    private const int LargestBoardThatAppears = 150;

    /// <summary>Positions that have a cell record in the level's save, which overrides the map.</summary>
    public bool[][] CellsThatHadSaveDataWithLastLoad { get; private set; } = [];

    /// <summary>The map itself says where the camera begins.</summary>
    public bool m_cameraLocationFoundInMapFile { get; private set; }

    /// <summary>On a small board, things pop up as it loads.</summary>
    public bool PlayObjectAppearAnimsOnLoad => m_totalCellCount <= LargestBoardThatAppears;

    /// <summary>Builds the whole board. A fault is reported and reaches the level: half a board must not be played, or saved.</summary>
    public void LoadNewBoard(Level levelOwner, MapData mapData)
    {
        try
        {
            var saved = SaveData_Level.CurrentLoadedData;
            (m_ownerLevel, m_mapData) = (levelOwner, mapData);
            (m_widthInCells, m_heightInCells) = (mapData.m_widthInCells, mapData.m_heightInCells);
            // Starts as the whole grid, and LoadTile takes one off for each place without ground.
            // A grid of 15 by 12 with 40 blank places goes from 180 to 140, which is few enough
            // for things to pop up.
            m_totalCellCount = m_widthInCells * m_heightInCells;
            m_cells = Columns<Cell?>();
            // Must come before the fog map, which is handed the result, and before the layers that
            // skip saved places.
            SurveySavedCells(saved?.m_boardData);

            // The fog must exist before the ground is laid, since both Fog_ShouldLoadCell and
            // CreateCell ask it what is clear.
            m_fogMap = new FogMap(this, mapData, levelOwner, CellsThatHadSaveDataWithLastLoad);
            m_fogMap.FinishInitialization();
            // Saved places get their ground from the map too, because a saved record needs an
            // existing cell to be restored into.
            LoadBoardLayerFromData(MapTileLayerID.Ground, skipCellsAlreadyLoadedFromSave: false);
            if (AllCells.Count == 0)
                GuiManager.ErrorMessage($"The map of level {GetLevelName()} has no ground.");
            // The box comes from the cells just made, and the camera's middle and limits below are
            // taken from it.
            LockInBounds();
            if (CameraManager.Instance is { } camera)
                camera.Position = new Vector3(CenterX, CenterY, camera.Position.Z);
            GiveCameraItsBounds();

            if (saved is not null)
                RestoreSavedCells(saved.m_boardData);

            LoadBoardLayerFromData(MapTileLayerID.Death, skipCellsAlreadyLoadedFromSave: true);
            FindLevelEggs();

            if (saved is not null)
                LoadFromSave_EntitiesLayer();

            LoadBoardLayerFromData(MapTileLayerID.Entities, skipCellsAlreadyLoadedFromSave: true);
            m_fogMap.SetVisibilityOfFogUI();
            // Linking waits until the ground is complete. A cell linked earlier would take
            // neighbours still to be made for the edge of the land.
            foreach (var cell in AllCells)
                LinkNeighbors(cell);
            FindOutterRing();
            SetCameraPositionIfNecessary();
            // Counted last, when dead land from both the save and the map is in place.
            _initialHealedCellCount = GetHealedCellCount();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[LoadNewBoard] new error!");
            throw;
        }
    }

    public void LoadBoardLayerFromData(MapTileLayerID layerID, bool skipCellsAlreadyLoadedFromSave)
    {
        for (int x = 0; x < m_widthInCells; x++)
        for (int y = 0; y < m_heightInCells; y++)
            if (!(skipCellsAlreadyLoadedFromSave && CellsThatHadSaveDataWithLastLoad[x][y]) && Fog_ShouldLoadCell(layerID, x, y))
                LoadCellFromMapData(x, y, layerID);
    }

    /// <summary>Loads one place of a layer, unless the player's own state of it was loaded.</summary>
    public void LoadGroundCellFromData(MapTileLayerID layerID, int boardX, int boardY)
    {
        // Saved places are left alone, so that the map can't bring back dead land or items that
        // the player has already dealt with.
        if (IsOnGrid(boardX, boardY) && !CellsThatHadSaveDataWithLastLoad[boardX][boardY])
            LoadCellFromMapData(boardX, boardY, layerID);
    }

    public void LoadCellFromMapData(int xCellIndex, int yCellIndex, MapTileLayerID layerID) =>
        LoadTile(m_mapData![layerID][xCellIndex][yCellIndex], xCellIndex, yCellIndex, layerID);

    /// <summary>
    /// Only open cells get a record. A place under fog has none, so the next load takes it from the
    /// map again, while the fog keeps its own data.
    /// </summary>
    public SaveData_Board GetSaveDataObject()
    {
        var cells = new List<SaveData_Cell>();
        for (int x = 0; x < m_widthInCells; x++)
        for (int y = 0; y < m_heightInCells; y++)
            if (InBounds(x, y, true))
                cells.Add(m_cells[x][y]!.GetSaveDataObject());
        return new SaveData_Board { m_cellsData = cells, m_fogMapData = m_fogMap!.GetSaveDataObject() };
    }

    private void LoadTile(TiledTile? tile, int x, int y, MapTileLayerID layerID)
    {
        if (tile is null)
        {
            if (layerID == MapTileLayerID.Ground)
                m_totalCellCount--;
            return;
        }
        try
        {
            switch (layerID)
            {
                case MapTileLayerID.Ground:
                    CreateCell(tile, x, y);
                    break;
                case MapTileLayerID.Death:
                    MakeDeadLand(tile, x, y);
                    break;
                case MapTileLayerID.Entities:
                    CreateEntity(tile, x, y);
                    break;
                default:
                    GuiManager.ErrorMessage("Trying to load a tile in Board from an unhandled Map Layer: " + layerID);
                    break;
            }
        }
        catch (Exception e)
        {
            // A fault in one tile is logged and costs only that tile. The loops go on, and
            // LoadNewBoard doesn't hear of it.
            Session.Log.Error($"[LoadCellFromMapData] error!xCellIndex:{x} yCellIndex:{y} layerID:{layerID},error:{e}");
        }
    }

    private void CreateCell(TiledTile tile, int x, int y)
    {
        // Locked event ground leaves the place null, so the rest of the board treats it as having
        // no ground.
        if (!IsOnGrid(x, y) || IsLockedEventGround(x, y))
            return;
        // The same place can come here twice: first under fog, when the cell is made but kept out
        // of the lists of usable land, and again once the fog is gone, when only the lists are
        // brought up to date.
        bool isClear = m_fogMap!.IsClearAt(x, y);
        if (m_cells[x][y] is { } known)
        {
            // Its fog has lifted.
            if (!isClear)
                return;
            AddOnce(LivingCells, known);
            // Premium land has its items already under the fog.
            if (known.Occupied)
                return;
            AddOnce(EmptyCells, known);
            AddOnce(EmptyLivingCells, known);
            return;
        }
        if (UPoolCache.Instance.PopCell(GetCellTemplate(tile.TemplateName ?? "")) is not { } cell)
        {
            Session.Log.Error("Create Cell component error!");
            return;
        }
        cell.Initialize(this, x, y);
        m_cells[x][y] = cell;
        AllCells.Add(cell);
        // A fogged cell is known only to the grid and to AllCells until its fog lifts.
        if (!isClear)
            return;
        EmptyCells.Add(cell);
        EmptyLivingCells.Add(cell);
        LivingCells.Add(cell);
    }

    private static string GetCellTemplate(string name) => Game.InAHomeArea ? MapElementsManager.Instance.HomeTile(name) : name;

    // Part of an event's land comes only once the player has earned it.
    private bool IsLockedEventGround(int x, int y)
    {
        if (
            m_mapData!.Flag[x][y]?.flag is not { } flag
            || !flag.Contains("Hw", StringComparison.Ordinal)
            || m_ownerLevel?.Data is not { IsEventLevel: true }
        )
            return false;
        string eventName = KXEventManager.GetEventNameByLevelID(GetLevelName());
        return HalloweenEventManager.Instance.IsEvent(eventName) && !EventRecorder.GetKXEventGroundUnlockState(eventName, flag);
    }

    private void MakeDeadLand(TiledTile tile, int x, int y)
    {
        // On the death layer, a tile can mark the camera's start instead of dead land. Such a tile
        // kills nothing.
        if (tile.IsStartingCameraLocation)
        {
            var start = MapGridToWorld(x, y);
            CameraManager.Instance?.CenterAt(start.X, start.Y);
            m_cameraLocationFoundInMapFile = true;
        }
        else if (m_cells[x][y] is { } cell && AddDeathComponentToCell(cell) is { } death)
        {
            death.InitDeadLevel(tile.DeadLevelValue, cell.Object, giveRevivalScore: true);
            if (cell.Fogged)
                death.SetEnabledIfCellFogged();
        }
    }

    /// <summary>
    /// Decides what is loaded while fog still covers it. Outside the home, ground and dead land
    /// load at once, but an item under ordinary fog waits until the fog has gone. In the home, land
    /// waits as well, unless the remote settings say otherwise. Premium land loads in full, and so
    /// do entities under an event ship's fog in an event level.
    /// </summary>
    private bool Fog_ShouldLoadCell(MapTileLayerID layer, int x, int y)
    {
        bool isLand = layer is MapTileLayerID.Ground or MapTileLayerID.Death;
        if (layer == MapTileLayerID.Fog)
            return true;
        if (m_ownerLevel is { } level)
        {
            if (isLand && (!level.IsHomeLevel() || RemoteConfig.Instance is { IsUseDefault: false, IsUseDress1: true }))
                return true;
            if (
                layer == MapTileLayerID.Entities
                && level.Data is { IsEventLevel: true }
                && CloudDungeon.IsEventShipCloudDungeonFogID(m_fogMap![x][y])
            )
                return true;
        }
        return FogMap.IsPremiumLand(m_fogMap![x][y]) || m_fogMap.IsClearAt(x, y);
    }

    private void SurveySavedCells(SaveData_Board? saved)
    {
        // Made anew even without a save. Then all of it is false, and everything comes from the
        // map.
        CellsThatHadSaveDataWithLastLoad = Columns<bool>();
        foreach (var cell in saved?.m_cellsData ?? [])
            if (IsOnGrid(cell.m_xIndex, cell.m_yIndex))
                CellsThatHadSaveDataWithLastLoad[cell.m_xIndex][cell.m_yIndex] = true;
    }

    private void RestoreSavedCells(SaveData_Board? saved)
    {
        foreach (var record in saved?.m_cellsData ?? [])
        {
            int x = record.m_xIndex;
            int y = record.m_yIndex;
            // Passes over records off the grid, without ground or under fog. After this check the
            // cell can't be null.
            if (!InBounds(x, y, true))
                continue;
            var cell = m_cells[x][y]!;
            cell.InitFromLoadedData(record);
            // The record brings the cell's present state, while the level it first had is read
            // from the map's tile.
            if (cell.Dead && m_mapData!.Death[x][y] is { } tile)
                cell.DeathComponent!.SetOriginalDeadLevelValue(tile.DeadLevelValue);
        }
        // A locked keyhole isn't room for items, even with nothing standing on it. It leaves both
        // lists of empty cells, and LivingCells isn't touched.
        EmptyCells.RemoveAll(static cell => cell.IsLockedKeyhole);
        EmptyLivingCells.RemoveAll(static cell => cell.IsLockedKeyhole);
    }

    private void LinkNeighbors(Cell cell)
    {
        int x = cell.m_xIndex;
        int y = cell.m_yIndex;
        // Neighbours under fog are linked too, as only the grid's edge and missing ground give
        // null. They are set before the walls and tufts are made.
        cell.SetNeighbors(At(x - 1, y), At(x + 1, y), At(x, y - 1), At(x, y + 1));
        cell.InitWallsAndTufts(Game.InAHomeArea);

        Cell? At(int atX, int atY) => IsOnGrid(atX, atY) ? m_cells[atX][atY] : null;
    }

    /// <summary>
    /// Links are held on both sides, so a change at one place means linking it and the cells beside
    /// it anew. The place itself is linked even under fog, but those beside it only when they are
    /// open.
    /// </summary>
    private void RefreshLinksAround(int x, int y)
    {
        if (IsOnGrid(x, y) && m_cells[x][y] is { } cell)
            LinkNeighbors(cell);
        ReadOnlySpan<(int, int)> beside = [(x - 1, y), (x + 1, y), (x, y - 1), (x, y + 1)];
        foreach (var (atX, atY) in beside)
            if (InBounds(atX, atY, true))
                LinkNeighbors(m_cells[atX][atY]!);
    }

    private void SetCameraPositionIfNecessary()
    {
        // With a save, the camera isn't moved here.
        if (LoadedFromSave || CameraManager.Instance is not { } camera)
            return;
        if (m_ownerLevel?.Data is not { HasStartCameraVars: true } data)
        {
            if (!m_cameraLocationFoundInMapFile)
                camera.CenterAt(CenterX, CenterY);
            return;
        }
        // A start marked in the map wins over the one in the level's data, but the zoom comes from
        // the data either way.
        if (!m_cameraLocationFoundInMapFile)
            camera.CenterAt(data.StartCameraVars.X, data.StartCameraVars.Y);
        camera.OrthographicSize = data.StartZoom;
    }

    /// <summary>A view that was left over the sea or the fog, with little of the garden in it, goes to the middle of the garden.</summary>
    public void BringIntoView(CameraManager camera)
    {
        var open = AllCells.FindAll(static cell => !cell.Fogged);
        // Without open cells, the mean below would divide by zero and there would be no nearest
        // cell.
        if (open.Count == 0)
            return;
        var mean = open.Aggregate(Vector2.Zero, static (sum, cell) => sum + cell.Center) / open.Count;
        // The mean itself may fall on water or fog, as in a ring of land, so the open cell closest
        // to it is used.
        var middle = open.MinBy(cell => Vector2.DistanceSquared(cell.Center, mean))!.Center;
        var reach = CameraManager.ScreenSizeInWorldCoords / 2;
        // Moves only when the present view holds less than half of what the middle would show. If
        // the middle shows 40 cells, a view of 19 is moved and one of 20 stays.
        if (CountAround(camera.Position2D) * 2 < CountAround(middle))
            camera.Position = new Vector3(middle, camera.Z);

        int CountAround(Vector2 at) => open.Count(cell => MathF.Abs(cell.X - at.X) < reach.X && MathF.Abs(cell.Y - at.Y) < reach.Y);
    }

    private T[][] Columns<T>()
    {
        var columns = new T[m_widthInCells][];
        for (int x = 0; x < columns.Length; x++)
            columns[x] = new T[m_heightInCells];
        return columns;
    }
}
