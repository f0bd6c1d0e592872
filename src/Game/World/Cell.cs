namespace Zuvivi.Worlds;

/// <summary>One square of the board.</summary>
public sealed partial class Cell : Component, IPoolCacheObject
{
    private static Shared My => Session.Of<Shared>();

    private sealed class Shared
    {
        public bool m_onTufts = true;
    }

    public static float k_pointMultiplierForHealingDeadTileByPullingObjectFromIt => Tuning.Current.k_pointMultiplierForHealingDeadTileByPullingObjectFromIt;

    public static bool m_onTufts { get => My.m_onTufts; set => My.m_onTufts = value; }

    [Authored] public SceneObject? VerticalFaceLocator;
    [Authored] public SceneObject? VerticalFaceTemplateOverride;
    [Authored] public SceneObject?[]? TuftLocators;
    [Authored] public SceneObject?[]? TuftTemplates;
    [Authored] public bool IsSticky;
    [Authored] public Sprite? homeTileSprite;
    [Authored] public Sprite? defaultSprite;
    public Board? m_board;
    public int m_xIndex;
    public int m_yIndex;
    public Cell? m_left;
    public Cell? m_right;
    public Cell? m_up;
    public Cell? m_down;
    public DrawnObject? m_occupant;
    public DrawnObject? m_overlapOccupant;
    public readonly List<DrawnObject> m_offGridMatchObjects = [];
    public bool IsOutterRingCell;
    public bool IsKeyhole;
    public bool IsUnlocked;
    public FogGroupID KeyedFogGroupId;
    public MatchObjectDefinition? KeyObjectDefinition;
    public Component_KeyObject? KeyObjectSilhoutte;
    public Component_FilledDeathColor? FillDeathColor;

    public int XYID => m_xIndex + 1000 * m_yIndex;

    public string UniqueCellID => $"Cell[{m_xIndex},{m_yIndex}]";

    public float X => Object.Position.X;

    public float Y => Object.Position.Y;

    public Vector2 Center => new(X, Y);

    public bool Occupied => m_occupant.Exists();

    public bool OverlapOccupied => m_overlapOccupant.Exists();

    public bool EmptyAndAlive => !Occupied && !DeathComponent.Exists();

    [Pending] public FogGroupID FogGroup => FogGroupID.NONE;
    [Pending] public bool Fogged => FogGroup != FogGroupID.NONE;
    [Pending] public Component_FogArea? FogArea => null;
    [Pending] public Component_FilledWithDeath? DeathComponent => null;
    [Pending] public bool Dead => false;
    [Pending] public bool ShowDead => false;
    [Pending] public bool HighlightedRed => false;
    [Pending] public void Initialize(Board board, int xIndex, int yIndex) { }
    [Pending] public void InitHomeTileRender(bool inHomeArea) { }
    [Pending] public void InitWallsAndTufts(bool isHomeArea) { }
    [Pending] public void HighlightRed() { }
    [Pending] public void Unhighlight() { }
    [Pending] public bool ContainsPoint(Vector2 worldPoint) => false;
    [Pending] public SaveData_Cell GetSaveDataObject() => new();
    [Pending] public void InitFromLoadedData(SaveData_Cell record) { }
    [Pending] public void OnCacheInit() { }
    [Pending] public void OnCacheReuse() { }
    [Pending] public void OnCacheRecycle() { }
}
