namespace Zuvivi.Items;

/// <summary>A thing on the board: items, creatures, loot orbs, fog pieces, and every live copy shown as an icon.</summary>
public partial class DrawnObject : Component, IPoolCacheObject, IComparable
{
    private static Shared My => Session.Of<Shared>();

    // Identity and definition
    public ulong m_guid;
    public string m_guidString = "";
    public bool isOriginalObjectInitialized;
    [Names(ContentKind.Item)] public string TemplateName = "";
    public int WidthCell;
    public int HeightCell;
    public bool _requiresCellPlacement;
    public bool LoadedFromSave;
    public bool m_initialized;
    public bool CreatedDuringFreshMapLoad;
    public bool DroppedFromInstanceLoot;
    public string AssignedBundleID = "";
    public bool IsUseCahce;

    public MatchObjectDefinition? Definition { get; set; }

    public MatchObjectDefinition? OriginalDefinition { get; set; }

    public bool IsTemporary { get; set; }

    // Scene parts and presentation
    [Authored(Optional = true)] public SceneObject m_root = null!;
    public Renderer? m_renderer;
    [SharesLife] public SceneObject? m_localPositionAnimTarget;
    public Vector3 m_restingScale = Vector3.One;
    public Vector3 m_originalScale = Vector3.One;
    public Vector3 m_originalPosition;
    public Quaternion m_originalRotation = Quaternion.Identity;
    public float m_originalHeightOffsetToTop;
    public string m_originalSortingLayerID = "";
    public string defaultSortLayerId = "";
    public Vector3 defaultScale = Vector3.One;
    public SortGroup? sortGroup;
    public ShadowCompanion? shadow;
    [SharesLife] public Component_BaseAnimTween? m_baseAnimComponent;
    public Dictionary<SceneObject, Vector3>? m_defaultScaleDict;
    public Vector3 LastPosition;
    public bool ForceUpdateZ;
    public SceneObject? m_highlight;
    public DrawnObject? m_greenDownArrow;
    public SceneObject? exchangeParticles;
    public Color defaultColor;
    public int m_tweenRotateThrottle;
    public int m_tweenBuildVFXThrottle;
    [SharesLife] public SceneObject? Icon_SuperRootForAnchor;
    public bool IsIcon;
    public IconOptions _iconOptions;

    // State and death
    public MatchStateID _matchState;
    public DeathReasonID m_deathReason;
    public Timer? m_deathTimer;
    public bool m_instakillOverride;
    public bool Killed;
    public float HP;
    public bool m_destroyedProperly;
    public bool m_onDestroyedCalled;
    public bool m_destroyedImmediately;
    public bool didDestroyComponent;
    public bool MakeImmuneToDeathOnCreation;
    public bool WasDeadWhenSaved;
    public Component_FilledWithDeath? DeathComponent;
    public Component_FilledDeathColor? FillDeathColor;

    // Taps
    public int m_tapsLeft;
    public int m_startingTaps;
    public TapsLeft_Visualizer? m_tapVisualizer;
    public bool m_onTapCostPaid;
    public SceneObject? m_lock;
    public SceneObject? m_tapArrow;
    public Timer? m_autoTapTimer;
    public Timer? m_tapRechargeTimer;
    public DateTime _nextTapRechargeTime;
    public TimeStamp? m_tapToSendZuviviTimeStamp;
    public Sound? OnTapAudioOverride;
    public Action? tutorTapAction;
    public int tutorNeedTapCount = 1;
    public Action? tutorDoubleTapAction;
    [Authored(Optional = true)] public SceneObject? tap_Harvest;
    public int m_lastHarvestTapChargeTotalForShrink;

    // Use, harvest and strength
    public List<DrawnObject> m_users = [];
    public List<Monster> m_harvesters = [];
    public int m_harvestChargesLeft;
    public int m_startingHarvestCharges = -1;
    public Timer? m_harvestTimeoutTimer;
    public int m_numZuviviAttackers;
    public float m_dynamicStrength;
    public Component_Constructible? Constructible;
    public WorkableOn? WorkableComponent;
    public bool m_justBuilt;
    public Component_ProgressMeter? m_meter;
    public Timer? m_meterTimeout;

    // Behaviour components and loot
    public Component_Spawner? m_spawnComponent;
    public bool spawnComponentExists;
    public int m_spawnChargesLeft;
    public Component_ProjectileLauncher? m_projectileLauncher;
    public Component_MonsterHome? m_homeComponent;
    public Component_ObjectLabel? ObjectLabel;
    public Component_ObjectContainer? ObjContainer;
    public LootOrb? m_loot;
    public LootBundle? m_customLootBundle;
    public Component_LeafConstructible? leafConstructible;
    public Component_LeafSellTip? leafSellTip;
    public float[]? leafBuildOriginColorA;

    // Placement and movement
    public MetaCell? m_metaCell;
    public MetaCell? m_targetMetaCell;
    public Vector2 m_offGridSwoopTarget;
    public bool m_userDirectedOffGridSwoop;
    public bool m_userDirectedOnGridSwoop;

    /// <summary>The block from which the player's hand took it, or pushed it away, until it lies still.</summary>
    public MetaCell? BroughtFrom;
    public Component_DragMomentum? m_dragMomentum;
    public bool m_selected;
    public TimeStamp? _selectObjectTimer;
    public bool curSpeed2Slow;
    public SceneObject? m_uiTarget;
    public Action? m_hitUICallback;
    public SceneObject? m_worldTarget;
    public MetaCell? autoSortAnchorCellTarget;
    public bool IsFogArea;
    public bool IsUnExChange;
    public int flyADRewardIndex = -1;

    // Merging
    public List<DrawnObject> m_pushList = [];
    public bool MasterCreatedByMatch;
    public bool IsLeftoverFromMatch;
    public bool m_checkedForChainReactions;
    public bool CreatedByMatch;
    public bool WasTheMasterMatchOutput;
    public bool m_didFirstIdleUpdate;
    public bool m_zuviviPowerTalliedThisLoad;
    public ulong MatchChainOriginatorGuid;
    public int ChainReactionDepth;

    // Selling
    public bool m_hasDynamicSellValue;
    public int m_dynamicSellValue;
}
