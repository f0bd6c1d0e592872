namespace Zuvivi.Player;

/// <summary>The keys of an enemy director.</summary>
public sealed class SyncData_EnemyDirector : QVSyncObject
{
    public enum Keys
    {
        SpawnState,
        OnslaughtState,
        SpawnInterval,
        NumToSpawnThisInterval,
        TotalSpawned,
        NumSpawnedThisOnslaught,
        NumSpawnedThisInterval,
        OnslaughtWave,
        NumToSpawnThisOnslaught,
        OnslaughtTimeRange,
        SpawnTimer,
        OnslaughtTimer,
        OnslaughtRapidSpawnTimer,
        InitialSpawnPointItemLevelTotal,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
