using System.Globalization;

namespace Zuvivi.Loot;

/// <summary>One entry of a loot table: an item or another table, and how likely it is.</summary>
public sealed class LootItemChancePair
{
    private LootItemChancePair(string item, LootTableRef? subTable, float chance) =>
        (m_objectDefinitionID, _subLootTableRef, m_dropChance) = (item, subTable, chance);

    /// <summary>The item; empty when the entry is a table.</summary>
    public string m_objectDefinitionID { get; }

    public LootTableRef? _subLootTableRef { get; }

    public float m_dropChance { get; }

    public string LootItemTemplateName => m_objectDefinitionID;

    public LootTable? m_subLootTable => _subLootTableRef?.LootTable;

    /// <summary>The chance, which a setting changes for some chests.</summary>
    public float DropChanceModifiedByABTest =>
        m_objectDefinitionID.Length > 0
        && MatchObjectDefinition.GetDefinition(m_objectDefinitionID) is { } item
        && item.HasCategory(CategoryID.DropTest)
            ? m_dropChance * TolmiraAppConfig.LOCKED_CHEST_FREQUENCY_MULTIPLIER
            : m_dropChance;

    /// <summary>A name is a table's only when that table is known already; every other one is an item's.</summary>
    public static LootItemChancePair Create(string lootTableEntry, float chance) =>
        LootTable.LootTables.ContainsKey(lootTableEntry)
        || lootTableEntry.StartsWith(LootTable.k_LEVEL_LOOT_PREFIX, StringComparison.Ordinal)
            ? new("", new LootTableRef(lootTableEntry), chance)
            : new(lootTableEntry, null, chance);

    public static LootItemChancePair CreateGuaranteedDrop(string lootTableEntry) => Create(lootTableEntry, 1);

    public bool TryDrop() => Globals.Chance(DropChanceModifiedByABTest);

    /// <summary>The item; a table is rolled for it.</summary>
    public string? GetTemplateName() => Resolve(static table => table.DropTemplate());

    /// <summary>The item, or what a table gives without a roll.</summary>
    public string? GetDefaultTemplate() => Resolve(static table => table.GetDefaultLootTemplate());

    public override string ToString()
    {
        string item =
            m_objectDefinitionID.Length > 0 ? m_objectDefinitionID
            : m_subLootTable is { } table ? LootTable.Within(table, static table => table.ToString()) ?? ""
            : "";
        return $"({item} @ {DropChanceModifiedByABTest.ToString(CultureInfo.InvariantCulture)})";
    }

    private string? Resolve(Func<LootTable, string?> ask)
    {
        if (m_objectDefinitionID.Length > 0)
            return m_objectDefinitionID;
        if (m_subLootTable is { } table)
            return LootTable.Within(table, ask);
        GuiManager.ErrorMessage("An entry of a loot table has neither an item nor a table: " + this);
        return null;
    }
}
