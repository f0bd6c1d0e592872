namespace Zuvivi.Items;

/// <summary>
/// A thing on the board: items, creatures, loot orbs, fog pieces, and every live copy shown as an icon. Here stands what it is made of;
/// each other file is one of the things that happen to it, with the fields that only this needs.
/// </summary>
public partial class DrawnObject : Component, IPoolCacheObject, IComparable
{
    // What it is.

    public ulong m_guid { get; private set; }

    [Names(ContentKind.Item)]
    public string TemplateName { get; private set; } = "";

    /// <summary>The kind that it behaves as.</summary>
    public MatchObjectDefinition? Definition { get; private set; }

    /// <summary>The kind that it is. A placeholder behaves as a parcel.</summary>
    public MatchObjectDefinition? OriginalDefinition { get; private set; }

    /// <summary>It is a placeholder for an item that can't be made yet.</summary>
    public bool IsTemporary { get; private set; }

    /// <summary>It is a picture of an item, in a panel or over one.</summary>
    public bool IsIcon { get; private set; }

    // What it is doing, and where.

    public MatchStateID _matchState { get; private set; }

    /// <summary>The player has selected it.</summary>
    public bool m_selected { get; private set; }

    /// <summary>The block that it has.</summary>
    public MetaCell? m_metaCell { get; private set; }

    /// <summary>The block that it is going to, or held over.</summary>
    public MetaCell? m_targetMetaCell { get; private set; }

    // Its parts. Each keeps a state of its own, and most items never need some of them.

    private TapSupply? taps;
    private OpeningPrice? price;
    private HitPoints? hitPoints;
    private Flight? flight;
    private MatchGroup? group;
    private ChainLink? chain;
    private Marks? marks;
    private PushList? pushes;
    private LootExchange? exchange;

    public TapSupply Taps => taps ??= new TapSupply(this);

    /// <summary>What the first tap costs.</summary>
    public OpeningPrice Price => price ??= new OpeningPrice(this);

    /// <summary>What creatures can still gather from it.</summary>
    public HarvestSupply Harvests { get; } = new();

    public Lifetime Lifetime { get; } = new();

    public HitPoints HitPoints => hitPoints ??= new HitPoints(this);

    /// <summary>Its way to its block, to a point, or to a counter.</summary>
    public Flight Flight => flight ??= new Flight(this);

    /// <summary>The equals that it would merge with where it lies.</summary>
    public MatchGroup MatchGroup => group ??= new MatchGroup(this);

    /// <summary>The merge that has taken it, as its leader or as a partner.</summary>
    public Merge? Merge { get; private set; }

    /// <summary>What it has from the merge that made it.</summary>
    public ChainLink Chain => chain ??= new ChainLink(this);

    /// <summary>Its frame while it is in the hand, and the arrow where it goes.</summary>
    public Marks Marks => marks ??= new Marks(this);

    private PushList Pushes => pushes ??= new PushList(this);

    // Its scene objects: the root has the place on the board, motions shift what stands below it.

    [Authored(Optional = true)]
    public SceneObject m_root = null!;

    [SharesLife]
    public SceneObject? m_localPositionAnimTarget { get; private set; }

    // Components that make it something special.

    public Component_Constructible? Constructible;
    public Component_LeafConstructible? leafConstructible;
    public Component_LeafSellTip? leafSellTip;

    /// <summary>It is a loot orb.</summary>
    public LootOrb? m_loot { get; private set; }

    /// <summary>Creatures sleep in it.</summary>
    public Component_MonsterHome? m_homeComponent { get; private set; }

    public WorkableOn? WorkableComponent { get; protected set; }

    public Component_Spawner? m_spawnComponent { get; private set; }

    public Component_ProjectileLauncher? m_projectileLauncher { get; private set; }

    public Component_ObjectContainer? ObjContainer;

    // What single features keep with it.

    public string AssignedBundleID = "";
    public bool IsFogArea;
    public bool IsUnExChange;
    public int flyADRewardIndex = -1;
}
