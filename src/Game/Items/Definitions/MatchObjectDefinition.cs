/*
 * Stores what is known of one item kind and finds kinds by name. Each instance is a set of mutable
 * fields whose defaults often mean "none", and derived properties such as HasVisibleLevel and
 * GetIsSellable depend on those defaults. What all kinds share lives in one Shared object obtained
 * from the session, and static properties forward to it. Lookups go through GetDefinition, which
 * also tries renamed forms; TryGetValue and ContainsKey rest on it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Zuvivi.Items;

/// <summary>An item type's properties and behaviour, from its row in the item sheets.</summary>
public partial class MatchObjectDefinition
{
    /// <summary>
    /// Asked of the session at each access instead of being kept in a static field, so no reference
    /// to an earlier session's data is held here.
    /// </summary>
    private static Shared My => Session.Of<Shared>();

    private sealed class Shared
    {
        public readonly UberDictionary<string, MatchObjectDefinition> Definitions = new("Definitions");
        public readonly Dictionary<int, string> ObjCodeDict = [];
        /// <summary>
        /// Keyed by category name as the sheet spells it; ParseCategories adds the members.
        /// </summary>
        public readonly Dictionary<string, List<MatchObjectDefinition>> CategoryObjects = [];
        public readonly List<string> TapArrow_EverTappedList = [];
        /// <summary>
        /// Starts at 1, so the maximum is above zero even before any kind has raised it.
        /// </summary>
        public int s_maxStartingHPFound = 1;
        public ExcelTextDatabase? matchDataDB;
        public int currentLoadRow;
    }

    public static UberDictionary<string, MatchObjectDefinition> Definitions => My.Definitions;

    public static Dictionary<int, string> ObjCodeDict => My.ObjCodeDict;

    public static Dictionary<string, List<MatchObjectDefinition>> CategoryObjects => My.CategoryObjects;

    public static List<string> TapArrow_EverTappedList => My.TapArrow_EverTappedList;

    /// <summary>The hit points of the toughest kind: bars are as long as that.</summary>
    public static int s_maxStartingHPFound
    {
        get => My.s_maxStartingHPFound;
        set => My.s_maxStartingHPFound = value;
    }

    public MatchObjectDefinitionTypeID Type;
    public int Code;

    [Names(ContentKind.Item)]
    public string TemplateName = "";
    public int ItemLevel = 1;
    public bool Draggable;
    public bool Selectable;
    public float Strength;
    public bool Saves;
    /// <summary>
    /// Any value below 1 means that no level is shown; the level texts are then empty.
    /// </summary>
    public int VisibleLevel = -1;
    public string Selected_GameTip = "";
    public int CollectionBookSortOrder;
    public int ZuviviPower;
    public bool ConfirmOnTap;
    public string m_locKey_Name = "";
    public string m_locKey_NamePlural = "";
    public string m_locKey_Description = "";
    public string m_locKey_Chain = "";
    public string type_Chain = "";
    public int order_Chain;
    public string m_locKey_Action = "";
    public string m_locKey_Text2 = "";
    public string EnglishName = "";
    public bool HasChain;
    public string EnglishChainName = "";
    public DiscoveryChain? ChainObj;
    /// <summary>
    /// Compared with 4 by IsWonder, so the default -1 can't make a wonder.
    /// </summary>
    public int ChainPosition = -1;
    /// <summary>
    /// While Undiscovered, GetDupeChance adds the first-time bonus to a chance above 0.
    /// </summary>
    public DiscoveryItemStateID m_discoveryState = DiscoveryItemStateID.Undiscovered;
    public bool EverTapped;
    public bool IsFog;
    public bool ShowTapArrowBeforeFirstTap;
    public bool IsUIKindOfObject;
    public string OnCreatedDialogID = "";
    public string LEVEL_EGG_HomeProxy = "";
    public string LEVEL_EGG_HomeProxy_Tier2 = "";
    public int LEVEL_EGG_Proxy_MinZuviviPower;
    public bool HideInfoAndHighlight;
    public int CreationScore;
    public int TakeHomeCost;
    public bool CanTakeHome;
    public bool ForceIntoTakeHomeList;
    public bool UsesDynamicStrength;
    public bool TrackCreationInHomeLevels;
    /// <summary>
    /// Null means that no categories were parsed, and HasCategory then answers false.
    /// </summary>
    public List<CategoryID>? Categories;
    public bool CanSpawnDirectly = true;
    public float FloatRegister2;
    public float FloatRegister3;
    public bool IsEgg;

    /// <summary>How far a gust leans it, in degrees.</summary>
    public float Sway;

    public bool IsDeadThing;
    public int WidthInTiles = 1;
    public int HeightInTiles = 1;
    public OnTapBehaviorDefinition? TapBehavior;
    public RangeI NumTaps = new(0, 0);
    public bool InfiniteTaps;
    public Rarity? Rarity;

    /// <summary>Also tells the rarities that have no label.</summary>
    public RarityID Rareness;
    public int DiscoveryRewardLevel;
    /// <summary>
    /// Negative means unsellable, and 0 is a valid price. The event value below is separate: with 5
    /// here and -1 there, the kind sells outside events only.
    /// </summary>
    public int m_baseSellValue = -1;
    public int m_eventBaseSellValue = -1;
    public bool ConfirmSell;
    public CategoryID PreventSellIfLastInThisCategory;
    public int LeafActivityObjPoint;
    public int LeafActivityObjBuildSec;
    /// <summary>
    /// Looked up by name when the description is read, not when it is set, so the created kind may
    /// be registered later.
    /// </summary>
    public string LeafActivityBuildCreateObjName = "";
    public LeafActivityType leafActivityType;
    public bool IsLeafActivityPoint;
    public bool IsLeafActivityBuild;
    public CurrencyID CurrencyTypeStored;
    /// <summary>
    /// When false, CreateInMetaCell positions the item without occupying the block.
    /// </summary>
    public bool RequiresCellPlacement = true;
    public bool CanDropFarOutOfBounds;
    public bool KeepAtBirthPoint;
    public bool SpawnAtSpawnersRoot;
    public bool ImmuneToDeathComponent;
    public bool Stealable;
    public float TimedUnlockSeconds = -1;
    public int OnTapGemCost;
    /// <summary>
    /// Zero or less closes the offer, and the first-time bonus doesn't reopen it. Event chances are
    /// separate and don't fall back to this one.
    /// </summary>
    public float m_dupeChance;
    public int m_dupeCostGems;
    public float m_eventDupeChance;
    public int m_eventDupeCostGems;
    /// <summary>
    /// Makes the duplicate a video offer only together with a chance above 0.
    /// </summary>
    public int m_spacePotADCount;
    /// <summary>
    /// HasHP needs a value above 0, so the default -1 means no hit points.
    /// </summary>
    public int StartingHP = -1;
    public string DieVFXTemplateName = "";
    public bool EnemyBreakable;
    public bool ZuviviBreakable;
    public RangeI BreakIntoCountRange = new(2, 2);
    public float ZPush;
    public ProjectileDefinition? ProjectileDef_BasicAttack;
    public float AttackInitiationRange;
    public RangeF AttackDistanceRange = new(0, 0);
    public RangeI OnDefeated_Loot2CountRange = new(0, 0);
    /// <summary>
    /// Its mere presence makes DiesAfterTimeout true, whatever the bounds are; leave it null for
    /// kinds that last.
    /// </summary>
    public RangeF? LifetimeRange;
    public bool InstaDeathOnDie;
    public SpawnBehaviorDefinition? SpawnDefinition;
    public bool DisallowAsTemplateLoot;
    public int MaxConcurrentHarvesters = 1;
    public float HarvestSeconds;
    /// <summary>
    /// Zero reads as inexhaustible.
    /// </summary>
    public int HarvestCharges;
    public float HarvestTimeoutSeconds;
    public bool HarvestRequiresDeadLand;
    public bool PreventHomeAutonomyHarvest;
    public bool ShrinkWithHarvest;
    public float BuildTime_NonCatalog;
    public float m_marketPrice;
    public bool m_spawnCurrency;
    /// <summary>
    /// Can hold several tags separated by commas. Empty isn't neutral: IsGardenChain accepts it.
    /// </summary>
    public string m_chain_tag = "";
    public int CollectedIntegral;
    /// <summary>
    /// Takes effect as a wildcard only without a MatchRecipe. If IsSoulPowerful is set too, the
    /// limit to eggs still holds.
    /// </summary>
    public bool IsSoulEgg;
    public bool IsSoulPowerful;
    public bool InElfManual;
    /// <summary>
    /// Null makes the kind unmatchable by itself. Setting a recipe also ends its role as a
    /// wildcard.
    /// </summary>
    public MatchRecipe? MatchRecipe;

    /// <summary>The custom calls for when such an item is created, and when land beside it is healed.</summary>
    public Action<DrawnObject>? Event_CreatedFunction;
    public Action<DrawnObject>? Event_AdjacentTileRestored;

    public Action<DrawnObject, DeathReasonID>? Event_DestroyedFunction;

    /// <summary>The kind of that name, which may have been renamed since.</summary>
    public static MatchObjectDefinition? GetDefinition([Names(ContentKind.Item)] string? name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        var definitions = Definitions;
        // The name as given wins, then its old form, then its new one; each later lookup runs only
        // if the one before gave null. This relies on the indexer answering null for an unknown
        // name.
        return definitions[name]
            ?? definitions[UGameFileNames.Instance.GetOldName(name)]
            ?? definitions[UGameFileNames.Instance.GetNewName(name)];
    }

    /// <summary>
    /// The assignment is the test, so the definition is non-null exactly when the result is true.
    /// </summary>
    public static bool TryGetValue(string? name, [NotNullWhen(true)] out MatchObjectDefinition? definition) =>
        (definition = GetDefinition(name)) is not null;

    /// <summary>
    /// Can be true for a name that isn't itself a key in Definitions, because renamed forms count.
    /// </summary>
    public static bool ContainsKey(string? name) => GetDefinition(name) is not null;
}
