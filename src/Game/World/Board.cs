/*
 * Holds the state of the board and converts between grid and world coordinates. Cells are kept
 * twice: in m_cells by position, and in lists by condition, such as living, empty or dead.
 * Placement searches read both, so a change to a cell's condition must reach the lists as well.
 */
namespace Zuvivi.Worlds;

/// <summary>The grid of the running level: its cells, its land and what is where.</summary>
public sealed partial class Board : Singleton<Board>
{
    /// <summary>
    /// These four form the matrix from grid to world: A and C are the world step for one cell along
    /// x, B and D for one along y.
    /// </summary>
    public const float _A_Iso = 1.202107f;
    public const float _B_Iso = -0.49975f;
    public const float _C_Iso = 0.261094f;
    public const float _D_Iso = 0.60745f;
    /// <summary>
    /// The determinant, about 0.8607. MapWorldToGrid divides by it, so changed factors must not
    /// bring it to 0.
    /// </summary>
    private const float AD_minus_BC = _A_Iso * _D_Iso - _B_Iso * _C_Iso;

    public readonly List<string> LevelEggTemplateNames = [];
    public int m_widthInCells;
    public int m_heightInCells;
    public int m_totalCellCount;
    public Bounds m_bounds;
    public Bounds m_boundsWideForOffGridObjects;
    public Level? m_ownerLevel;
    /// <summary>
    /// Indexed by x, then y. A null entry is a position without ground.
    /// </summary>
    public Cell?[][] m_cells = [];
    public FogMap? m_fogMap;
    public MapData? m_mapData;
    public readonly List<Cell> LivingCells = [];
    public readonly List<Cell> EmptyCells = [];
    public readonly List<Cell> EmptyLivingCells = [];
    public readonly List<Cell> DeadCells = [];
    public readonly List<Cell> AllCells = [];
    public readonly List<Cell> OutterRingCells = [];
    public readonly List<Cell> OutterRingDeadCells = [];
    public readonly List<DrawnObject> transparencyDrawnObjects = [];

    /// <summary>
    /// Grid (1, 0) becomes (1.202107, 0.261094) and grid (0, 1) becomes (-0.49975, 0.60745).
    /// </summary>
    public static Vector2 MapGridToWorld(float x, float y) => new(_A_Iso * x + _B_Iso * y, _C_Iso * x + _D_Iso * y);

    public static Vector2 MapGridToWorld(Vector2 gridCoords) => MapGridToWorld(gridCoords.X, gridCoords.Y);

    /// <summary>
    /// The inverse matrix: world (1.202107, 0.261094) leads back to grid (1, 0). Nothing is
    /// rounded, so callers that need a cell index must do it themselves.
    /// </summary>
    public static Vector2 MapWorldToGrid(Vector2 world) => new(
        (_D_Iso * world.X - _B_Iso * world.Y) / AD_minus_BC, (_A_Iso * world.Y - _C_Iso * world.X) / AD_minus_BC);

    [Pending] public Cell? GetCell(int boardX, int boardY, bool errorOnOutofBounds, bool errorOnInternalNull) => null;
    [Pending] public Cell? GetCell(float worldX, float worldY, bool errorOnOutofBounds = false, bool errorOnInternalNull = false) => null;
    /// <summary>
    /// No range check: an index outside the arrays throws, while a position without ground gives
    /// null.
    /// </summary>
    [Pending] public Cell? GetCellByBoardIndex(int boardX, int boardY) => m_cells[boardX][boardY];
    [Pending] public bool OverNullCell(int xIndex, int yIndex) => m_cells[xIndex][yIndex] is null;
    [Pending] public bool InBounds(int xIndex, int yIndex, bool alsoCheckForNullInternalCells) => false;
    [Pending] public bool InBounds(float xCellSpace, float yCellSpace, bool alsoCheckForNullInternalCells) => false;
    [Pending] public bool InBounds_WorldSpace(Vector2 position, bool alsoCheckForNullInternalCells) => false;
    [Pending] public bool InWideBounds_WorldSpace(Vector3 position) => false;
    [Pending] public bool InBoard_ForbiddenAreas(Vector3 position) => false;
    [Pending] public void AddBoardForbiddenAreas(Bounds? area) { }
    [Pending] public void LockInBounds() { }
    [Pending] public void ReLockInBounds() { }
    [Pending] public float CenterX => m_bounds.Center.X;
    [Pending] public float CenterY => m_bounds.Center.Y;
    [Pending] public Vector3 CentralParticleLocator => new(CenterX, CenterY, -5);
    [Pending] public static SceneObject? InWorldUIRoot => null;
    [Pending] public string GetLevelName() => m_ownerLevel?.ID ?? "";
    [Pending] public bool LoadedFromSave => false;
}
