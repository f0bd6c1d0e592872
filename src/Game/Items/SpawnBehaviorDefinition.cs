namespace Zuvivi.Items;

/// <summary>What an item makes around it, and how often.</summary>
public partial class SpawnBehaviorDefinition
{
    public RangeF SpawnPulseSecondsRange = new(0, 0);
    public int SpawnRadius;
    public bool SuppressSpawnSwoop;
    public RangeI SpawnCountPerPulse = new(0, 0);
    public int SpawnCycleCharges = -1;
    public bool ShowProgressBar;

    public bool HasInfiniteSpawns => SpawnCycleCharges < 0;

    [Pending] public LootTable? SpawnNearby_LootTable => null;
    [Pending] public Sound? SFX_SpawnItem => null;
}
