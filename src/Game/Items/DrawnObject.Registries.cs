/*
 * Keeps the state that items share, such as registries, drop target, merge flags and listeners, in
 * one Shared object instead of in static fields. The static properties and events store nothing
 * themselves: each access goes through My, so a caller sees the current value and must not count
 * on a kept copy staying current. Registries have getters only, so callers cannot replace them but
 * can change their contents, and the change shows everywhere at once. Setup in the class calls
 * into this code in a fixed order: number first, category lists once the item has its place, spawn
 * event near the end.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    /// <summary>What all items of a running game share.</summary>
    private sealed class Shared
    {
        public int TotalZuviviPower;
        public ZuviviPowerHeadlineStyleID ZuviviPowerHeadlineStyle = ZuviviPowerHeadlineStyleID.OverallDelta;
        public readonly UberDictionary<MatchObjectDefinition, List<DrawnObject>> DrawnObjectLists = new("DrawnObjectLists", "DrawnObject");
        public readonly UberDictionary<ulong, DrawnObject> GuidMap = new("GuidMap", "DrawnObject");
        public readonly UberDictionary<CategoryID, List<DrawnObject>> CategoryObjects = new("CategoryObjects", "DrawnObject");
        /// <summary>
        /// Each name gets its own empty list. A list accepts the same item twice and Remove takes
        /// out only the first entry, so each addition needs exactly one removal.
        /// </summary>
        public readonly List<DrawnObject> Harvestables = [], OffGridObjects = [], Buildables = [], Stealables = [], EnemyBreakables = [], LivingZuviviBreakables = [], mathchSameObjects = [];
        /// <summary>
        /// The counter begins at 1 because the chain code reads 0 as no originator. If an item
        /// numbered 0 began a chain, its outputs would get 0 from ChainKey and
        /// TryChainReactionMatch would return before looking for partners.
        /// </summary>
        public ulong s_guidCounter = 1, s_highestGuidFound;
        public SceneObject? s_dropTargetHighlight;
        public DrawnObject? s_dropTargetMostRecentTarget;
        public MatchObjectDefinition? soulMasterMatchFirstDef;
        public bool soulOverlapOccupy, soulMatching, autoSorting;
        public int lootOrbSortingIndex;
        /// <summary>
        /// These are null until someone subscribes, so raising one needs a null check.
        /// </summary>
        public DrawnObjectHandler? OnMergeStart, OnBecomeAlive, OnObjectSpawn, OnObjectDestroy;
    }

    /// <summary>
    /// A const is compiled into the code that uses it, so other assemblies must be rebuilt after a
    /// change.
    /// </summary>
    public const float k_MIN_SHRINK_SCALE_FROM_TAP_AND_HARVEST = 0.5f;

    public static ulong s_highestGuidFound { get => My.s_highestGuidFound; set => My.s_highestGuidFound = value; }

    public static SceneObject? s_dropTargetHighlight { get => My.s_dropTargetHighlight; set => My.s_dropTargetHighlight = value; }

    public static DrawnObject? s_dropTargetMostRecentTarget { get => My.s_dropTargetMostRecentTarget; set => My.s_dropTargetMostRecentTarget = value; }

    public static int TotalZuviviPower { get => My.TotalZuviviPower; set => My.TotalZuviviPower = value; }

    public static ZuviviPowerHeadlineStyleID ZuviviPowerHeadlineStyle { get => My.ZuviviPowerHeadlineStyle; set => My.ZuviviPowerHeadlineStyle = value; }

    public static UberDictionary<MatchObjectDefinition, List<DrawnObject>> DrawnObjectLists => My.DrawnObjectLists;

    public static UberDictionary<ulong, DrawnObject> GuidMap => My.GuidMap;

    public static UberDictionary<CategoryID, List<DrawnObject>> CategoryObjects => My.CategoryObjects;

    public static List<DrawnObject> Harvestables => My.Harvestables;

    public static List<DrawnObject> OffGridObjects => My.OffGridObjects;

    public static List<DrawnObject> Buildables => My.Buildables;

    public static List<DrawnObject> Stealables => My.Stealables;

    public static List<DrawnObject> EnemyBreakables => My.EnemyBreakables;

    public static List<DrawnObject> LivingZuviviBreakables => My.LivingZuviviBreakables;

    public static List<DrawnObject> mathchSameObjects => My.mathchSameObjects;

    public static MatchObjectDefinition? soulMasterMatchFirstDef { get => My.soulMasterMatchFirstDef; set => My.soulMasterMatchFirstDef = value; }

    public static bool soulOverlapOccupy { get => My.soulOverlapOccupy; set => My.soulOverlapOccupy = value; }

    public static bool soulMatching { get => My.soulMatching; set => My.soulMatching = value; }

    public static bool autoSorting { get => My.autoSorting; set => My.autoSorting = value; }

    public static int lootOrbSortingIndex { get => My.lootOrbSortingIndex; set => My.lootOrbSortingIndex = value; }

    /// <summary>
    /// An event with its own accessors has no backing field and cannot be invoked by this name;
    /// raise it through the delegate in My. The same holds for the events below.
    /// </summary>
    public static event DrawnObjectHandler OnMergeStart { add => My.OnMergeStart += value; remove => My.OnMergeStart -= value; }

    public static event DrawnObjectHandler OnBecomeAlive { add => My.OnBecomeAlive += value; remove => My.OnBecomeAlive -= value; }

    public static event DrawnObjectHandler OnObjectSpawn { add => My.OnObjectSpawn += value; remove => My.OnObjectSpawn -= value; }

    public static event DrawnObjectHandler OnObjectDestroy { add => My.OnObjectDestroy += value; remove => My.OnObjectDestroy -= value; }

    public ulong GUID => m_guid;

    /// <summary>
    /// Stored apart from the number, so code that changes m_guid must change m_guidString too.
    /// SetUp writes it into the root's name.
    /// </summary>
    public string GUID_String => m_guidString;

    /// <summary>
    /// SetUp calls this before anything else, even before it stops for a dead item, because the
    /// root's name is built from m_guidString soon after.
    /// </summary>
    [Pending] public void SetGuid() { }
    [Pending] public void ResetToNewGuid() { }
    [Pending] public void AddToGuidMap() { }
    [Pending] public static DrawnObject? TryGetFromGuidMap(ulong guid) => null;
    /// <summary>
    /// SetUp gets here only after TryTakePlace succeeds, so icons, draw-only items and items moved
    /// into a loot orb are not listed by it.
    /// </summary>
    [Pending] public void AddToCategoryLists() { }
    [Pending] public void RemoveFromCategoryLists() { }
    [Pending] public bool HasCategory(CategoryID category) => false;
    [Pending] public static int GetObjectCountOfType(MatchObjectDefinition definition) => 0;
    [Pending] public static List<DrawnObject> GetAllDrawnObjects() => [];
    [Pending] public static List<DrawnObject> GetDrawnObjectsByCategoryID(CategoryID category) => [];
    /// <summary>
    /// Unlike the list lookups above, this one may return null instead of an empty list, so check
    /// before looping.
    /// </summary>
    [Pending] public static List<DrawnObject>? GetDefObject(string templateName) => null;
    [Pending] public static void SceneChangeCleanup() { }
    /// <summary>
    /// SetUp calls this after the creation hooks, and skips it for monsters.
    /// </summary>
    [Pending] public void TriggerObjSpawnEvent() { }
}
