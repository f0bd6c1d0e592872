namespace Zuvivi.Items;

// All items of the board, by kind, category and number.
public partial class DrawnObject
{
    private static Shared My => Session.Of<Shared>();

    /// <summary>What all items of a running game share.</summary>
    private sealed class Shared
    {
        public int TotalZuviviPower;
        public ZuviviPowerHeadlineStyleID ZuviviPowerHeadlineStyle = ZuviviPowerHeadlineStyleID.OverallDelta;
        public readonly UberDictionary<MatchObjectDefinition, List<DrawnObject>> DrawnObjectLists = new("DrawnObjectLists", "DrawnObject");
        public readonly UberDictionary<ulong, DrawnObject> GuidMap = new("GuidMap", "DrawnObject");
        public readonly UberDictionary<CategoryID, List<DrawnObject>> CategoryObjects = new("CategoryObjects", "DrawnObject");
        public readonly List<DrawnObject> Harvestables = [];
        public readonly List<DrawnObject> OffGridObjects = [];
        public readonly List<DrawnObject> Buildables = [];
        public readonly List<DrawnObject> Stealables = [];
        public readonly List<DrawnObject> EnemyBreakables = [];
        public readonly List<DrawnObject> LivingZuviviBreakables = [];
        public readonly HashSet<DrawnObject> Newborn = [];
        public ulong s_guidCounter = 1;
        public ulong s_highestGuidFound;
        public bool autoSorting;
        public int lootOrbSortingIndex;
        public DrawnObjectHandler? OnMergeStart;
        public DrawnObjectHandler? OnBecomeAlive;
        public DrawnObjectHandler? OnObjectSpawn;
        public DrawnObjectHandler? OnObjectDestroy;
    }

    public const float k_MIN_SHRINK_SCALE_FROM_TAP_AND_HARVEST = 0.5f;

    public static ulong s_highestGuidFound
    {
        get => My.s_highestGuidFound;
        set => My.s_highestGuidFound = value;
    }

    public static int TotalZuviviPower
    {
        get => My.TotalZuviviPower;
        set => My.TotalZuviviPower = value;
    }

    public static ZuviviPowerHeadlineStyleID ZuviviPowerHeadlineStyle
    {
        get => My.ZuviviPowerHeadlineStyle;
        set => My.ZuviviPowerHeadlineStyle = value;
    }

    public static UberDictionary<MatchObjectDefinition, List<DrawnObject>> DrawnObjectLists => My.DrawnObjectLists;

    public static UberDictionary<ulong, DrawnObject> GuidMap => My.GuidMap;

    public static UberDictionary<CategoryID, List<DrawnObject>> CategoryObjects => My.CategoryObjects;

    public static List<DrawnObject> Harvestables => My.Harvestables;

    public static List<DrawnObject> OffGridObjects => My.OffGridObjects;

    public static List<DrawnObject> Buildables => My.Buildables;

    public static List<DrawnObject> Stealables => My.Stealables;

    public static List<DrawnObject> EnemyBreakables => My.EnemyBreakables;

    public static List<DrawnObject> LivingZuviviBreakables => My.LivingZuviviBreakables;

    public static bool autoSorting
    {
        get => My.autoSorting;
        set => My.autoSorting = value;
    }

    public static int lootOrbSortingIndex
    {
        get => My.lootOrbSortingIndex;
        set => My.lootOrbSortingIndex = value;
    }

    public static event DrawnObjectHandler OnMergeStart
    {
        add => My.OnMergeStart += value;
        remove => My.OnMergeStart -= value;
    }

    public static event DrawnObjectHandler OnBecomeAlive
    {
        add => My.OnBecomeAlive += value;
        remove => My.OnBecomeAlive -= value;
    }

    public static event DrawnObjectHandler OnObjectSpawn
    {
        add => My.OnObjectSpawn += value;
        remove => My.OnObjectSpawn -= value;
    }

    public static event DrawnObjectHandler OnObjectDestroy
    {
        add => My.OnObjectDestroy += value;
        remove => My.OnObjectDestroy -= value;
    }

    /// <summary>Enters the item into every list it belongs to.</summary>
    public void AddToCategoryLists()
    {
        if (Definition is not { } definition)
            return;
        if (!LoadedFromSave)
            AddToGuidMap();
        var my = My;
        if (definition.HarvestLoot is not null)
            my.Harvestables.Add(this);
        if (definition.Stealable)
            my.Stealables.Add(this);
        if (definition.EnemyBreakable)
            my.EnemyBreakables.Add(this);
        if (definition.ZuviviBreakable && !Dead)
            my.LivingZuviviBreakables.Add(this);
        if (Constructible.Exists())
            my.Buildables.Add(this);
        if (!definition.RequiresCellPlacement)
            my.OffGridObjects.Add(this);
        foreach (var category in definition.Categories ?? [])
            ListOf(my.CategoryObjects, category).Add(this);
        ListOf(my.DrawnObjectLists, definition).Add(this);

        static List<DrawnObject> ListOf<TKey>(UberDictionary<TKey, List<DrawnObject>> lists, TKey key)
            where TKey : notnull => lists[key] ??= [];
    }

    public void RemoveFromCategoryLists()
    {
        if (Definition is not { } definition)
            return;
        var my = My;
        if (my.GuidMap[m_guid] == this)
            my.GuidMap.Remove(m_guid);
        if (definition.HarvestLoot is not null)
            my.Harvestables.Remove(this);
        my.Buildables.Remove(this);
        if (definition.EnemyBreakable)
            my.EnemyBreakables.Remove(this);
        if (definition.ZuviviBreakable)
            my.LivingZuviviBreakables.Remove(this);
        if (definition.Stealable)
            my.Stealables.Remove(this);
        if (!definition.RequiresCellPlacement)
            my.OffGridObjects.Remove(this);
        foreach (var category in definition.Categories ?? [])
            my.CategoryObjects[category]?.Remove(this);
        if (my.DrawnObjectLists[definition] is not { } sameKind)
            return;
        if (IsDestroyed)
            GuiManager.ErrorMessage("Trying to remove an object from category lists when the DrawnObject component has been set to null!");
        sameKind.Remove(this);
    }

    /// <summary>Eggs and creatures can be asked for together.</summary>
    public bool HasCategory(CategoryID category) =>
        Definition is { } definition
        && (
            category == CategoryID.EggsandZuvivis
                ? definition.HasCategory(CategoryID.Eggs) || definition.HasCategory(CategoryID.Zuvivis)
                : definition.HasCategory(category)
        );

    /// <summary>
    /// The player's things of a category, also those on dead land. What is only seen through the fog isn't theirs yet, and what a panel
    /// shows never was. Whoever counts, finds or prices what the player has asks here.
    /// </summary>
    public static List<DrawnObject> Owned(CategoryID category) => OwnedOf(CategoryObjects[category]);

    /// <summary>The player's things of one kind.</summary>
    public static List<DrawnObject> Owned(MatchObjectDefinition kind) => OwnedOf(DrawnObjectLists[kind]);

    /// <summary>All things of the player.</summary>
    public static List<DrawnObject> Owned() => OwnedOf(GetAllDrawnObjects());

    /// <summary>The player has one such thing, and may not part with it.</summary>
    public static bool IsLastOfItsKind(MatchObjectDefinition definition) =>
        definition.PreventSellIfLastInThisCategory is not CategoryID.NONE and var category && Owned(category).Count == 1;

    private static List<DrawnObject> OwnedOf(List<DrawnObject>? items) =>
        items?.FindAll(static item => item.Exists() && item is { IsIcon: false, InFog: false }) ?? [];

    public static int GetObjectCountOfType(MatchObjectDefinition definition) => DrawnObjectLists[definition]?.Count ?? 0;

    /// <summary>All registered items, in a list of their own.</summary>
    public static List<DrawnObject> GetAllDrawnObjects() => [.. DrawnObjectLists.Values.SelectMany(static items => items)];

    public static List<DrawnObject> GetDrawnObjectsByCategoryID(CategoryID category)
    {
        var found = new List<DrawnObject>();
        foreach (var (definition, items) in DrawnObjectLists)
            if (definition.HasCategory(category))
                found.AddRange(items);
        return found;
    }

    /// <summary>The live list of the items of a definition, not a copy.</summary>
    public static List<DrawnObject>? GetDefObject(string templateName) =>
        MatchObjectDefinition.GetDefinition(templateName) is { } definition ? DrawnObjectLists[definition] : null;

    public static void SceneChangeCleanup()
    {
        var my = My;
        foreach (
            var list in (ReadOnlySpan<List<DrawnObject>>)
                [my.Harvestables, my.OffGridObjects, my.Buildables, my.EnemyBreakables, my.LivingZuviviBreakables, my.Stealables]
        )
            list.Clear();
        my.CategoryObjects.Clear();
        my.DrawnObjectLists.Clear();
        my.GuidMap.Clear();
        my.Newborn.Clear();
    }

    public void TriggerObjSpawnEvent() => My.OnObjectSpawn?.Invoke(this);
}
