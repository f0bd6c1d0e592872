/*
 * Keeps two lists, plain ids and saved records, and treats them as one sequence: ids take the
 * indexes from 0, records follow. Lookup by index, the name list and dropping all use that order.
 * Level, value and category queries run over GetAllListTemplateNames, so for them a record counts
 * only by its template name, not by its saved state. Drops work from the front and take the entry
 * out before its item is made.
 */
namespace Zuvivi.Loot;

/// <summary>
/// The bag of loot that an item carries: ids of items to make anew, and items kept as they were. The ids always leave
/// first.
/// </summary>
public sealed partial class LootBundle
{
    private const int Tier2NestLevel = 6;

    public LootBundle() { }

    public LootBundle(SaveData_LootBundle data) => InitFromSaveData(data);

    public List<string> TemplateLoot { get; } = [];

    public List<SaveData_DrawnObject> InstanceLoot { get; } = [];

    /// <summary>It holds what a level was won for.</summary>
    public bool IsLevelReward { get; set; }

    public int Count => TemplateLoot.Count + InstanceLoot.Count;

    public bool HasLoot => HasTemplateLoot || HasInstanceLoot;

    public bool HasTemplateLoot => TemplateLoot.Count > 0;

    public bool HasInstanceLoot => InstanceLoot.Count > 0;

    /// <summary>
    /// Adds to what is already there and clears nothing; a missing list counts as empty. Saved ids
    /// pass through AddLoot again, so an id whose definition disallows template loot ends up as a
    /// record.
    /// </summary>
    public void InitFromSaveData(SaveData_LootBundle data)
    {
        foreach (string item in data.m_lootTemplateNames ?? [])
            AddLoot(item);
        InstanceLoot.AddRange(data.m_instanceLoot ?? []);
    }

    /// <summary>Items with state beyond their id are stored as whole records.</summary>
    public void AddLoot(string item)
    {
        // An id without a definition stays an id. One that turns into a record moves behind all
        // ids, so the order of adding isn't the order of dropping: adding such an item and then a
        // plain one drops the plain one first.
        if (MatchObjectDefinition.TryGetValue(item, out var definition) && definition.DisallowAsTemplateLoot)
            AddLoot(DrawnObject.Create_SaveData(definition));
        else
            TemplateLoot.Add(item);
    }

    public void AddLoot(SaveData_DrawnObject? instance)
    {
        if (instance is null)
            GuiManager.ErrorMessage("LootBundle::AddLoot() got passed a solo SaveData_DrawnObject that is null.");
        else
            InstanceLoot.Add(instance);
    }

    public void AddLoot(string item, int count)
    {
        for (int i = 0; i < count; i++)
            AddLoot(item);
    }

    /// <summary>
    /// The source keeps its contents, and its records are shared, not copied. A caller that moves
    /// loot has to clear the source afterwards, as LootOrb.Create does.
    /// </summary>
    public void AddLoot(LootBundle bundle)
    {
        foreach (string item in bundle.TemplateLoot)
            AddLoot(item);
        InstanceLoot.AddRange(bundle.InstanceLoot);
    }

    public void AddLoot(LootListDefinition lootList)
    {
        foreach (var (item, count) in lootList.Items)
        {
            // An empty id is reported and skipped; the rest of the list still goes in.
            if (string.IsNullOrEmpty(item))
                GuiManager.ErrorMessage("Error trying to add loot from LootListDefinition into a LootBundle.");
            else
                AddLoot(item, count);
        }
    }

    public void AddLoot(List<SaveData_DrawnObject>? instances) => InstanceLoot.AddRange(instances ?? []);

    public void AddLoot(LootTable lootTable, int numDropsToAdd)
    {
        // A roll can give nothing, so numDropsToAdd is the most that gets added, not a promise.
        for (int i = 0; i < numDropsToAdd; i++)
            if (lootTable.DropTemplate() is { } item)
                TemplateLoot.Add(item);
    }

    /// <summary>What lies at a place of the bag, counting the ids first.</summary>
    public string? GetTemplateAtIndex(int index)
    {
        // A bad index is reported and then answered with the first entry; only an empty bundle
        // gives null. With 2 ids and 3 records, index 3 reads InstanceLoot[1], while index 5 falls
        // back to the first id.
        if (index < 0 || index >= Count)
        {
            GuiManager.ErrorMessage($"A loot bundle was asked for number {index}, but its last one is {Count - 1}.");
            index = 0;
        }
        return index < TemplateLoot.Count ? TemplateLoot[index]
            : index < Count ? InstanceLoot[index - TemplateLoot.Count].m_templateName
            : null;
    }

    public int GetItemLevelSumOfLoot()
    {
        int sum = 0;
        // Duplicates count each time, and an id without a definition adds 0.
        foreach (string item in GetAllListTemplateNames())
            sum += MatchObjectDefinition.GetDefinition(item)?.ItemLevel ?? 0;
        return sum;
    }

    public int GetSellValueOfLoot()
    {
        int sum = 0;
        // Coins count by their Strength, everything else by a sell value that depends on the area
        // the game is in at the time of the call.
        foreach (string item in GetAllListTemplateNames())
            if (MatchObjectDefinition.GetDefinition(item) is { } definition)
                sum += definition.HasCategory(CategoryID.Coins) ? (int)definition.Strength : definition.GetSellValue(Game.InAnEventArea);
        return sum;
    }

    public void Clear()
    {
        TemplateLoot.Clear();
        InstanceLoot.Clear();
    }

    /// <summary>Takes the first thing out and makes it, if the board has room for it.</summary>
    public DrawnObject? TryDrop_CheckFreeCells()
    {
        // While any id is left, records aren't looked at. If the first id doesn't fit, the answer
        // is null and nothing behind it is tried, even if that would fit.
        if (TemplateLoot is [var item, ..])
        {
            if (string.IsNullOrEmpty(item) || Board.Instance!.BoardTooFullFor(item))
                return null;
            TemplateLoot.RemoveAt(0);
            return DrawnObject.Create(item);
        }
        // Reached only without ids. A record is measured by its own saved width and height.
        if (
            InstanceLoot is not [var instance, ..]
            || Board.Instance!.BoardTooFullFor(instance.m_templateName, instance.m_widthInTiles, instance.m_heightInTiles)
        )
            return null;
        InstanceLoot.RemoveAt(0);
        return DrawnObject.LoadFromSave_Entity(instance, droppedFromInstanceLoot: true);
    }

    /// <summary>Takes the first id out and makes its item, wherever there may be room for it.</summary>
    public DrawnObject? DropTemplateLoot()
    {
        // Doesn't ask the board for room and never touches the records, so null can come back
        // while HasLoot is still true.
        if (TemplateLoot is not [{ Length: > 0 } item, ..])
            return null;
        TemplateLoot.RemoveAt(0);
        return DrawnObject.Create(item);
    }

    public MatchObjectDefinition? CheckContentsFor_Category_AndGetDef(CategoryID category) => FirstOf(kind => kind.HasCategory(category));

    public MatchObjectDefinition? CheckContentsFor_Tier2Nest_AndGetDef() =>
        FirstOf(static kind => kind.HasCategory(CategoryID.Nests) && kind.ItemLevel == Tier2NestLevel);

    /// <summary>
    /// Both lists are new, so later adding or dropping leaves the save data's lists alone; the
    /// records in them are the same objects.
    /// </summary>
    public SaveData_LootBundle GetSaveDataObject() => new() { m_lootTemplateNames = [.. TemplateLoot], m_instanceLoot = [.. InstanceLoot] };

    public List<string> GetAllListTemplateNames()
    {
        var names = new List<string>(Count);
        names.AddRange(TemplateLoot);
        foreach (var instance in InstanceLoot)
            names.Add(instance.m_templateName);
        return names;
    }

    /// <summary>
    /// Walks ids before records and stops at the first match; ids without a definition are passed
    /// over, so a test never receives null.
    /// </summary>
    private MatchObjectDefinition? FirstOf(Predicate<MatchObjectDefinition> test) =>
        GetAllListTemplateNames().Select(MatchObjectDefinition.GetDefinition).FirstOrDefault(kind => kind is not null && test(kind));
}
