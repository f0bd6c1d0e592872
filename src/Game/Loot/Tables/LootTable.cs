using System.Text;

namespace Zuvivi.Loot;

/// <summary>A table of items and their chances. A roll gives the id of one item.</summary>
public sealed partial class LootTable
{
    public const string k_LEVEL_LOOT_PREFIX = "#LevelLoot_";

    /// <summary>What stands for a home egg while the camp is still weak.</summary>
    public const string k_LOOT_FOR_HOME_EGG_PROXY_BELOW_MIN_DP = "Loot_HomeEggProxyBelowMinDP";

    // Deeper nesting than this can only be a cycle.
    private const int MostTablesDeep = 20;

    private static State My => Session.Of<State>();

    /// <summary>All tables by name, those made on the way too.</summary>
    public static UberDictionary<string, LootTable> LootTables => My.Tables;

    public string m_name { get; private set; } = "";

    public LootTableTagID m_tagID { get; private set; }

    public LootItemChancePair? m_defaultDrop { get; private set; }

    /// <summary>The entries in their order; null when there is only the default.</summary>
    public List<LootItemChancePair>? m_lootTable { get; private set; }

    /// <summary>It is always the table of the level being played.</summary>
    public bool m_isLevelLoot { get; private set; }

    public string m_valuesCachedForLevelID { get; private set; } = "";

    public string m_levelLootSuffix { get; private set; } = "";

    /// <summary>Events add things from a list of their own.</summary>
    public bool m_lootPLus { get; private set; }

    public RangeI? m_plusCreationCount { get; private set; }

    public WeightedList<string>? m_lootPLusTable { get; private set; }

    public string Name => m_name;

    public bool IsVaultTag => m_tagID == LootTableTagID.vault;

    /// <summary>The table of that name. Any other name becomes a table that always gives just that.</summary>
    public static LootTable GetLoot_CreateIfNecessary([Names(ContentKind.Loot)] string name)
    {
        if (LootTables[name] is { } known)
            return known;
        var table = name.StartsWith(k_LEVEL_LOOT_PREFIX, StringComparison.Ordinal)
            ? new LootTable { m_isLevelLoot = true, m_levelLootSuffix = name[k_LEVEL_LOOT_PREFIX.Length..] }
            : new LootTable { m_name = name, m_defaultDrop = LootItemChancePair.CreateGuaranteedDrop(name) };
        LootTables.Add(name, table);
        return table;
    }

    /// <summary>Rolls a nested table. A cyclic one is reported and gives its plain default.</summary>
    internal static string? Within(LootTable table, Func<LootTable, string?> ask)
    {
        var my = My;
        if (my.Depth >= MostTablesDeep)
        {
            Session.Log.Error($"Loot tables lead in a circle through [{table.Name}].");
            return table.m_defaultDrop is { m_objectDefinitionID: { Length: > 0 } item } ? item : null;
        }
        my.Depth++;
        try
        {
            return ask(table);
        }
        finally
        {
            my.Depth--;
        }
    }

    /// <summary>Becomes the table of the level being played, if it isn't yet.</summary>
    public void TryCacheLevelLoot()
    {
        string level = Game.CurrentLevel?.ID ?? "";
        if (!m_isLevelLoot || m_valuesCachedForLevelID == level)
            return;
        m_valuesCachedForLevelID = level;
        if (LookUpCurrentLevelLootTable() is { } table)
            (m_name, m_defaultDrop, m_lootTable) = (table.m_name, table.m_defaultDrop, table.m_lootTable);
        else
            GuiManager.ErrorMessage("Could not find level loot table with ID: " + CurrentLevelTableName);
    }

    public LootTable? LookUpCurrentLevelLootTable() => LootTables[CurrentLevelTableName];

    public override string ToString()
    {
        TryCacheLevelLoot();
        var text = new StringBuilder(m_isLevelLoot ? "[LEVEL Loot: " : "[Loot: ")
            .Append(m_name)
            .Append("] Default: ")
            .Append(m_defaultDrop);
        foreach (var entry in m_lootTable ?? [])
            text.Append(' ').Append(entry);
        return text.ToString();
    }

    private string CurrentLevelTableName => Game.CurrentLevel?.Data?.LevelLootPrefix + m_levelLootSuffix;

    private sealed class State
    {
        public readonly UberDictionary<string, LootTable> Tables = new("LootTables");
        public int Depth;
    }
}
