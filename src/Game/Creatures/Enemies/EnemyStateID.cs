namespace Zuvivi.Creatures;

/// <summary>What an enemy is doing.</summary>
public enum EnemyStateID
{
    Idle = 0,
    Spawning = 1,
    DropItem = 2,
    Wander = 3,
    KillTile = 4,
    StealSomething = 5,
    BreakSomething = 6,
}
