namespace Zuvivi.Loot;

/// <summary>How a loot table is rolled. The sheet spells the names so.</summary>
public enum LootTableTagID
{
    /// <summary>The entries in their order, then the default.</summary>
    noraml = 0,

    /// <summary>Always the default; the entries are an extra with a roll of their own.</summary>
    vault = 1,
}
