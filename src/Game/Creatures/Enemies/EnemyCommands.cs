namespace Zuvivi.Creatures;

/// <summary>Commands that hurry the enemies of a level.</summary>
internal static class EnemyCommands
{
    private static EnemyDirector Director =>
        EnemyDirector.Instance is { SetupComplete: true } director ? director : throw new CommandException("This level has no enemies.");

    [Command("enemy", "enemy: the level's next grumbler comes now")]
    internal static void SpawnNext() => Director.Cheat_SpawnNextEnemy();

    [Command("wave", "wave: the level's next wave of grumblers begins now")]
    internal static void StartWave() => Director.ForceNextOnslaught();
}
