namespace Zuvivi.Loot;

/// <summary>What can be found, and how often.</summary>
[Pending]
public partial class LootTable
{
    public static LootTable? GetLoot_CreateIfNecessary(string name) => null;

    [Pending] public static void LoadLootTables() { }
}
