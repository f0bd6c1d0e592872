namespace Zuvivi.Worlds;

/// <summary>
/// The grid of the running level: its cells and their occupants. One step along x goes right and a little up, one along y goes up and
/// to the left.
/// </summary>
public sealed partial class Board : Singleton<Board>
{
    public const float _A_Iso = 1.202107f;
    public const float _B_Iso = -0.49975f;
    public const float _C_Iso = 0.261094f;
    public const float _D_Iso = 0.60745f;
    public const float AD_minus_BC = _A_Iso * _D_Iso - _B_Iso * _C_Iso;

    private const float k_zForLevelParticles = -5;
    private const float RoomAround = 10;
    private const float AnyDepth = 999999;

    private List<Bounds>? m_boundsForbiddenAreas;

    /// <summary>The kinds of eggs that lie on the map; one of them is made when someone asks for the level's egg.</summary>
    public List<string> LevelEggTemplateNames { get; } = [];

    public int m_widthInCells { get; private set; }

    public int m_heightInCells { get; private set; }

    /// <summary>Places on the map that have ground.</summary>
    public int m_totalCellCount { get; private set; }

    /// <summary>The box around the middles of all cells.</summary>
    public Bounds m_bounds { get; private set; }

    public Bounds m_boundsWideForOffGridObjects { get; private set; }

    public Level? m_ownerLevel { get; private set; }

    /// <summary>The cells by x and then y; none where the map has no ground.</summary>
    public Cell?[][] m_cells { get; private set; } = [];

    public FogMap? m_fogMap { get; private set; }

    public MapData? m_mapData { get; private set; }

    public static int k_tilesLeftAtWhichToAddLevelDyingVFX => Tuning.Current.k_tilesLeftAtWhichToAddLevelDyingVFX;

    /// <summary>The object that holds bars, labels and pop-ups over items.</summary>
    public static SceneObject? InWorldUIRoot
    {
        get
        {
            var cache = Session.Of<InWorldUI>();
            if (cache.Root.Exists())
                return cache.Root;
            cache.Root = Instance?.Object.Children.FirstOrDefault(child => child.Get<ClipPanel>() is not null);
            if (cache.Root is null)
                GuiManager.ErrorMessage("The board has no child object with a UI panel for the UI in the world.");
            return cache.Root;
        }
    }

    public float CenterX => m_bounds.Center.X;

    public float CenterY => m_bounds.Center.Y;

    /// <summary>Where effects stand that concern the whole level.</summary>
    public Vector3 CentralParticleLocator => new(CenterX, CenterY, k_zForLevelParticles);

    public bool LoadedFromSave => SaveData_Level.CurrentLoadedData is not null;

    public string GetLevelName() => m_ownerLevel?.ID ?? "";

    public static Vector2 MapGridToWorld(float x, float y) => new(_A_Iso * x + _B_Iso * y, _C_Iso * x + _D_Iso * y);

    public static Vector2 MapGridToWorld(Vector2 gridCoords) => MapGridToWorld(gridCoords.X, gridCoords.Y);

    public static Vector2 MapWorldToGrid(Vector2 world) =>
        new((_D_Iso * world.X - _B_Iso * world.Y) / AD_minus_BC, (_A_Iso * world.Y - _C_Iso * world.X) / AD_minus_BC);

    /// <summary>The cell at these indexes, or null; it can report why.</summary>
    public Cell? GetCell(int boardX, int boardY, bool errorOnOutofBounds, bool errorOnInternalNull)
    {
        if (!IsOnGrid(boardX, boardY))
        {
            if (errorOnOutofBounds)
                GuiManager.ErrorMessage(
                    $"Trying to access Board Cell out of bounds: [{boardX}, {boardY}]   :(",
                    [$"{boardX}", $"{boardY}"]
                );
            return null;
        }
        var cell = m_cells[boardX][boardY];
        if (cell is null && errorOnInternalNull)
            GuiManager.ErrorMessage($"Trying to access internal null Board Cell at: [{boardX}, {boardY}]   :(", [$"{boardX}", $"{boardY}"]);
        return cell;
    }

    /// <summary>The cell under a point of the world.</summary>
    public Cell? GetCell(float worldX, float worldY, bool errorOnOutofBounds = false, bool errorOnInternalNull = false)
    {
        var grid = MapWorldToGrid(new Vector2(worldX, worldY));
        return GetCell((int)MathF.Floor(grid.X), (int)MathF.Floor(grid.Y), errorOnOutofBounds, errorOnInternalNull);
    }

    /// <summary>The same without a bounds check.</summary>
    public Cell? GetCellByBoardIndex(int boardX, int boardY) => m_cells[boardX][boardY];

    public bool OverNullCell(int xIndex, int yIndex) => m_cells[xIndex][yIndex] is null;

    /// <summary>Whether the indexes lie on the board, and, if asked, on land without fog.</summary>
    public bool InBounds(int xIndex, int yIndex, bool alsoCheckForNullInternalCells) =>
        IsOnGrid(xIndex, yIndex)
        && (!alsoCheckForNullInternalCells || !OverNullCell(xIndex, yIndex) && !m_fogMap!.FoggedAt(xIndex, yIndex));

    public bool InBounds(float xCellSpace, float yCellSpace, bool alsoCheckForNullInternalCells) =>
        xCellSpace >= 0 && yCellSpace >= 0 && InBounds((int)xCellSpace, (int)yCellSpace, alsoCheckForNullInternalCells);

    public bool InBounds_WorldSpace(Vector2 pos, bool alsoCheckForNullInternalCells)
    {
        var grid = MapWorldToGrid(pos);
        return InBounds(grid.X, grid.Y, alsoCheckForNullInternalCells);
    }

    public bool InBounds_WorldSpace(float xWorld, float yWorld, bool alsoCheckForNullInternalCells) =>
        InBounds_WorldSpace(new Vector2(xWorld, yWorld), alsoCheckForNullInternalCells);

    /// <summary>Whether something off the grid may lie there: on the board or a little beside it.</summary>
    public bool InWideBounds_WorldSpace(Vector3 pos) => !InBoard_ForbiddenAreas(pos) && m_boundsWideForOffGridObjects.Contains(pos);

    public bool InBoard_ForbiddenAreas(Vector3 pos) => m_boundsForbiddenAreas?.Exists(area => area.Contains(pos)) ?? false;

    public void LockInBounds()
    {
        Vector2 low = new(float.MaxValue);
        Vector2 high = new(-float.MaxValue);
        foreach (var cell in AllCells)
        {
            low = Vector2.Min(low, cell.Center);
            high = Vector2.Max(high, cell.Center);
        }
        var center = new Vector3((low + high) / 2, 0);
        var extents = new Vector3((high - low) / 2, AnyDepth / 2);
        m_bounds = new Bounds(center, extents);
        m_boundsWideForOffGridObjects = new Bounds(center, extents + new Vector3(RoomAround / 2, RoomAround / 2, 0));
    }

    /// <summary>New ground has joined: the camera may go there, and fog signs find their places anew.</summary>
    public void ReLockInBounds()
    {
        LockInBounds();
        GiveCameraItsBounds();
        m_fogMap?.ReLockFogArea();
    }

    private bool IsOnGrid(int x, int y) => (uint)x < (uint)m_widthInCells && (uint)y < (uint)m_heightInCells;

    private void GiveCameraItsBounds()
    {
        if (CameraManager.Instance is not { } camera)
            return;
        var low = m_bounds.Min;
        // The quest ship and the daily chest lie out at sea, below the home's lowest cell, and must be within reach.
        if (Game.InAHomeArea)
            low = Vector3.Min(low, new Vector3(CoordinateHelper.ZeviSpawnPoint.X + 2, CoordinateHelper.ChestSpawnPoint.Y + 1, 0));
        camera.bounds = new Bounds((low + m_bounds.Max) / 2, (m_bounds.Max - low) / 2);
    }

    private sealed class InWorldUI
    {
        public SceneObject? Root;
    }
}
