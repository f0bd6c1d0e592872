namespace Zuvivi.Items;

/// <summary>What an item makes around it, and how often.</summary>
public sealed class SpawnBehaviorDefinition
{
    private readonly LootTableRef lootSpawnNearby;
    private readonly AudioClipRef? spawnSound;

    public SpawnBehaviorDefinition(ExcelRow row)
    {
        lootSpawnNearby = new LootTableRef(row["Loot Spawn Nearby"]);
        SpawnPulseSecondsRange = row["Loot Spawn Pulse Time Range"].RangeF() ?? new RangeF(0, 0);
        SpawnRadius = row["Loot Spawn Radius"];
        SuppressSpawnSwoop = row["Loot Spawn Suppress Swoop"];
        spawnSound = AudioClipRef.Of(row["Loot Spawn SFX"]);
        SpawnCountPerPulse = row["Loot Spawn Count Range"].RangeI() ?? new RangeI(1, 1);
        SpawnCycleCharges = row["Loot Spawn Cycle Charges"] is { HasValue: true } charges ? charges : -1;
        ShowProgressBar = row["Loot Spawn Show Progress Bar"];
    }

    /// <summary>Drifting items, which may land anywhere near their spawner.</summary>
    public static IReadOnlyList<string> justSpawnNearlyCellKeys { get; } = ["Clouds_0_Root"];

    public RangeF SpawnPulseSecondsRange { get; }

    /// <summary>How many cells away.</summary>
    public int SpawnRadius { get; }

    public bool SuppressSpawnSwoop { get; }

    public RangeI SpawnCountPerPulse { get; }

    /// <summary>How often it can do so; negative forever.</summary>
    public int SpawnCycleCharges { get; }

    public bool ShowProgressBar { get; }

    public bool HasInfiniteSpawns => SpawnCycleCharges < 0;

    public LootTable? SpawnNearby_LootTable => lootSpawnNearby.LootTable;

    public Sound? SFX_SpawnItem => spawnSound?.AudioClip;
}
