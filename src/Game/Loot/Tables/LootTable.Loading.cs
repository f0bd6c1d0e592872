/*
 * Builds the session's loot tables from the sheets, then gives some of them a weighted list for
 * events. LoadLootTables makes a table from each named row, has ReadEntries add its chances and
 * stores it by name. LoadLootTablesPLus comes last because it only extends tables that are already
 * stored.
 */
namespace Zuvivi.Loot;

// Loads the sheets. A table can only refer to tables above it; every other name in it is an item's.
public sealed partial class LootTable
{
    private const int Entries = 5;
    private const int PlusEntries = 9;

    public const string k_LootEventPlus = "LootTables_Event_Plus";

    public static IReadOnlyList<string> k_DataResourceFileNames { get; } = ["LootTables", "LootTables_Event"];

    public static void LoadLootTables()
    {
        foreach (var row in new ExcelTextDatabase([.. k_DataResourceFileNames]).Rows)
        {
            var name = row["Loot Table Name"];
            if (!name.HasValue)
                continue;
            var table = new LootTable { m_name = name };
            if (row["tag"] is { HasValue: true } tag)
                table.m_tagID = tag.Enum<LootTableTagID>();
            table.m_defaultDrop = LootItemChancePair.CreateGuaranteedDrop(row["Default Item"]);
            table.ReadEntries(row);
            // Stored only after its entries are read, so they can't find this new table by its
            // name. Of two rows with the same name, the first stays.
            if (LootTables.ContainsKey(name))
                GuiManager.ErrorMessage($"ERROR: Found two Loot Tables with the same Name! --> [{name}]");
            else
                LootTables.Add(name, table);
        }
        LoadLootTablesPLus();
    }

    /// <summary>Gives some tables the list that events add from.</summary>
    public static void LoadLootTablesPLus()
    {
        // A failure here ends the reading of the event sheet, but the tables stored before keep
        // their ordinary entries.
        try
        {
            foreach (var row in new ExcelTextDatabase(k_LootEventPlus).Rows)
            {
                var name = row["Loot Table Name"];
                if (!name.HasValue)
                    continue;
                if (LootTables[name] is not { } table)
                {
                    Session.Log.Error("[LoadLootTablesPLus] error ,text not LootTables!text:" + name);
                    continue;
                }
                (table.m_lootPLus, table.m_plusCreationCount, table.m_lootPLusTable) = (
                    true,
                    row["Creation Count"],
                    new WeightedList<string>()
                );
                // An empty cell is skipped here and doesn't end the list, unlike in ReadEntries.
                for (int i = 1; i <= PlusEntries; i++)
                    if (row[$"Item{i}"] is { HasValue: true } item)
                        table.m_lootPLusTable.Add(item, row[$"Chance{i}"]);
            }
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[LoadLootTablesPLus] Exception message");
        }
    }

    private void ReadEntries(ExcelRow row)
    {
        for (int i = 1; i <= Entries && row[$"Item {i}"] is { HasValue: true } item; i++)
        {
            // Made before the chance is checked, so a table whose entries all have chance 0 gets
            // an empty list, not null.
            m_lootTable ??= [];
            float chance = row[$"Chance {i}"];
            if (chance > 0)
                m_lootTable.Add(LootItemChancePair.Create(item, chance));
        }
    }
}
