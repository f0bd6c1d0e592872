/*
 * Groups the board's elves and eggs by breed and finds them by breed or guid. The constructor
 * first gives each breed a tab and an empty list, since AddObj accepts only items whose breed has
 * a list, then adds the board's items and sorts. The breed lists and the guid index hold the same
 * entries, so AddObj and RemoveObj change both together.
 */
namespace Zuvivi.Collections;

/// <summary>The elves and eggs of the board by breed. It is built anew whenever the book opens; only the two sets of breeds are saved.</summary>
public sealed partial class ElvesBook
{
    private const int Levels = 11;

    private readonly Dictionary<string, List<ElvesBookItem>> items = [];
    private readonly Dictionary<ulong, ElvesBookItem> itemsByGuid = [];
    /// <summary>
    /// Adding or removing an item doesn't touch this cache, so counts stay as first asked for until
    /// ClearMergeInfoCache is called.
    /// </summary>
    private readonly Dictionary<string, ElvesBookItem.MergeInfo> mergeInfoCache = [];
    private readonly HashSet<string> seenBreeds;
    private readonly HashSet<string> discoveredBreeds;
    private readonly ElvesBookTab[] breeds;

    public ElvesBook(IEnumerable<ElvesBreed> breedRows, IEnumerable<DrawnObject> boardItems, SaveData_ElvesBook? record)
    {
        seenBreeds = [.. record?.seenBreeds ?? []];
        discoveredBreeds = [.. record?.discoveredBreeds ?? []];
        breeds = [.. breedRows.Select(ElvesBookBuilder.BuildBreed)];
        foreach (var tab in breeds)
        {
            (tab.isDiscovered, tab.isSeen) = (discoveredBreeds.Contains(tab.breedId), seenBreeds.Contains(tab.breedId));
            items.Add(tab.breedId, []);
        }
        // Sorting waits until all items are in, instead of running again for each one.
        foreach (var item in boardItems)
            AddObj(item, doSort: false);
        SortTabs();
        foreach (var list in items.Values)
            SortItems(list);
    }

    public int breedCount => breeds.Length;

    public static string GetBreedId(DrawnObject item) => item.Definition?.m_locKey_Chain ?? "";

    /// <summary>
    /// This is the book's own array, which SortTabs reorders in place, so an index into it may not
    /// hold after a sorted add.
    /// </summary>
    public ElvesBookTab[] GetBreeds() => breeds;

    public ElvesBookTab? GetBreed(string breedId) => Array.Find(breeds, tab => tab.breedId == breedId);

    public ElvesBookItem? GetItem(ulong guid) => itemsByGuid.GetValueOrDefault(guid);

    public List<ElvesBookItem> GetItems(string breedId) => items.GetValueOrDefault(breedId) ?? [];

    public SaveData_ElvesBook GetSaveObj() => new() { seenBreeds = [.. seenBreeds], discoveredBreeds = [.. discoveredBreeds] };

    public bool IsValidObj(DrawnObject item) =>
        (item is Monster || ElvesBookBuilder.IsEgg(item)) && !item.Dead && items.ContainsKey(GetBreedId(item));

    public ElvesBookItem? AddObj(DrawnObject item, bool doSort)
    {
        if (!IsValidObj(item))
            return null;
        // A second entry with the same guid would make the Add to the guid index throw, so it is
        // logged and refused before either collection changes.
        if (itemsByGuid.ContainsKey(item.GUID))
        {
            Session.Log.Warning($"Duplicate item in zuvivi book: {item.GUID}={item.Definition!.Name}");
            return null;
        }
        var entry = ElvesBookBuilder.BuildItem(item)!;
        items[entry.breedId].Add(entry);
        itemsByGuid.Add(entry.guid, entry);
        // Add returns true only for a breed not yet in the set, so the tab is looked up once.
        // Removing the breed's last item doesn't undo the discovery.
        if (discoveredBreeds.Add(entry.breedId))
            GetBreed(entry.breedId)!.isDiscovered = true;
        if (doSort)
        {
            SortItems(items[entry.breedId]);
            SortTabs();
        }
        return entry;
    }

    /// <summary>
    /// The entry is found by guid alone, so an item that has died since and would fail IsValidObj
    /// can still be removed.
    /// </summary>
    public bool RemoveObj(DrawnObject item) => itemsByGuid.Remove(item.GUID, out var entry) && items[entry.breedId].Remove(entry);

    public void SetSeen(string breedId)
    {
        GetBreed(breedId)?.isSeen = true;
        seenBreeds.Add(breedId);
    }

    public ElvesBookItem.MergeInfo GetMergeInfo(string template)
    {
        // Only matchable items of the same template count: seven give Merge5, four give Merge3 and
        // two give None.
        if (!mergeInfoCache.TryGetValue(template, out var info))
            mergeInfoCache[template] = info = itemsByGuid.Values.Count(item =>
                item.template == template && item.Definition.Matchable
            ) switch
            {
                >= 5 => ElvesBookItem.MergeInfo.Merge5,
                >= 3 => ElvesBookItem.MergeInfo.Merge3,
                _ => ElvesBookItem.MergeInfo.None,
            };
        return info;
    }

    public void ClearMergeInfoCache() => mergeInfoCache.Clear();

    /// <summary>For analytics: elves count at their level, eggs one below.</summary>
    public int[] GetCountPerLevel(string breedId)
    {
        int[] counts = new int[Levels];
        foreach (var item in GetItems(breedId))
        {
            // An egg of level 1 counts at index 0 and an elf of level 1 at index 1. An egg of
            // level 0 would land at -1 and is skipped.
            int index = item.type == ElvesBookItem.Type.Egg ? item.level - 1 : item.level;
            if (item.level >= Levels)
                Session.Log.Error("Zuvivi level is higner then expected. Increase array size.");
            else if (index >= 0)
                counts[index]++;
        }
        return counts;
    }

    // The guid keeps equal cards in their places from one opening to the next.
    private static void SortItems(List<ElvesBookItem> list) => list.Sort(static (a, b) => (a.order, a.guid).CompareTo((b.order, b.guid)));

    /// <summary>
    /// False sorts before true, so the negated flag puts discovered breeds first; within each group
    /// the breed's order decides.
    /// </summary>
    private void SortTabs() => Array.Sort(breeds, static (a, b) => (!a.isDiscovered, a.order).CompareTo((!b.isDiscovered, b.order)));
}
