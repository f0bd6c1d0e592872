namespace Zuvivi.Loot;

/// <summary>A loot table by its name, looked up when it is first needed.</summary>
public sealed class LootTableRef(string name)
{
    private LootTable? _lootTable;

    public string TemplateName { get; } = name;

    public LootTable? LootTable => _lootTable ??= Globals.TryGetLoot(TemplateName);

    /// <summary>The table that a cell names; null for an empty cell.</summary>
    internal static LootTableRef? Of(ExcelCell cell) => cell.HasValue ? new LootTableRef(cell.cellData) : null;
}
