namespace Zuvivi.Items;

/// <summary>A thing on the board: items, creatures, loot orbs, fog pieces, and every live copy shown as an icon.</summary>
public partial class DrawnObject : Component, IPoolCacheObject, IComparable
{
    private static Shared My => Session.Of<Shared>();

    // Identity and definition
    private string m_guidString = "";
    private bool isOriginalObjectInitialized;
    private int WidthCell;
    private int HeightCell;
    private bool _requiresCellPlacement;
    public bool CreatedDuringFreshMapLoad;
    public string AssignedBundleID = "";
    public bool IsUseCahce;

    public ulong m_guid { get; private set; }

    [Names(ContentKind.Item)] public string TemplateName { get; private set; } = "";

    public bool LoadedFromSave { get; private set; }

    public bool m_initialized { get; protected set; }

    public bool DroppedFromInstanceLoot { get; private set; }

    public MatchObjectDefinition? Definition { get; private set; }

    public MatchObjectDefinition? OriginalDefinition { get; private set; }

    public bool IsTemporary { get; private set; }

    // Scene parts and presentation
    private SortGroup? sortGroup;
    private Vector3 LastPosition;
    private SceneObject? m_highlight;
    private IconOptions _iconOptions;
    [Authored(Optional = true)] public SceneObject m_root = null!;
    [SharesLife] public SceneObject? m_localPositionAnimTarget;
    public Vector3 m_restingScale = Vector3.One;
    public Vector3 m_originalPosition;
    public Quaternion m_originalRotation = Quaternion.Identity;
    [SharesLife] public Component_BaseAnimTween? m_baseAnimComponent;
    public bool ForceUpdateZ;
    public int m_tweenBuildVFXThrottle;

    public Vector3 m_originalScale { get; protected set; } = Vector3.One;

    public float m_originalHeightOffsetToTop { get; protected set; }

    public string m_originalSortingLayerID { get; protected set; } = "";

    public string defaultSortLayerId { get; protected set; } = "";

    public Vector3 defaultScale { get; protected set; } = Vector3.One;

    public ShadowCompanion? shadow { get; private set; }

    [SharesLife] public SceneObject? Icon_SuperRootForAnchor { get; private set; }

    public bool IsIcon { get; private set; }

    // State and death
    private bool m_destroyedProperly;
    private bool m_destroyedImmediately;
    private bool WasDeadWhenSaved;
    private Component_FilledDeathColor? FillDeathColor;
    public float HP;
    public bool MakeImmuneToDeathOnCreation;

    public MatchStateID _matchState { get; private set; }

    public bool Killed { get; private set; }

    public Component_FilledWithDeath? DeathComponent { get; private set; }

    // Taps
    public bool m_onTapCostPaid;
    public Sound? OnTapAudioOverride;
    public Action? tutorTapAction;
    public Action? tutorDoubleTapAction;
    [Authored(Optional = true)] public SceneObject? tap_Harvest;

    public TapsLeft_Visualizer? m_tapVisualizer { get; private set; }

    // Use, harvest and strength
    private float m_dynamicStrength;
    public Component_Constructible? Constructible;

    public WorkableOn? WorkableComponent { get; protected set; }

    public bool m_justBuilt { get; private set; }

    public Component_ProgressMeter? m_meter { get; private set; }

    // Behaviour components and loot
    private bool spawnComponentExists;
    public int m_spawnChargesLeft;
    public Component_ObjectContainer? ObjContainer;
    public Component_LeafConstructible? leafConstructible;
    public Component_LeafSellTip? leafSellTip;

    public Component_Spawner? m_spawnComponent { get; private set; }

    public Component_ProjectileLauncher? m_projectileLauncher { get; private set; }

    public Component_MonsterHome? m_homeComponent { get; private set; }

    public Component_ObjectLabel? ObjectLabel { get; private set; }

    public LootOrb? m_loot { get; private set; }

    public LootBundle? m_customLootBundle { get; private set; }

    // Placement and movement
    private Component_DragMomentum? m_dragMomentum;
    private TimeStamp? _selectObjectTimer;
    public MetaCell? m_metaCell;
    public MetaCell? m_targetMetaCell;
    public bool m_userDirectedOnGridSwoop;

    /// <summary>The block from which the player's hand took it, or pushed it away, until it lies still.</summary>
    public MetaCell? BroughtFrom;
    public bool IsFogArea;
    public bool IsUnExChange;
    public int flyADRewardIndex = -1;

    public Vector2 m_offGridSwoopTarget { get; private set; }

    public bool m_selected { get; private set; }
}
