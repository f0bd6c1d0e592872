namespace Zuvivi.Player;

/// <summary>Where a level stands in its normal enemy spawns.</summary>
public enum EnemyDirectorSpawnStateID
{
    LeadInToSpawnZone = 0,
    InSpawnZone = 1,
    FinishedNormalSpawns = 2,
}
