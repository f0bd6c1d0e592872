namespace Zuvivi.Creatures;

/// <summary>A grimling that kills land and breaks things.</summary>
public partial class Enemy : Being
{
    private static Shared My => Session.Of<Shared>();

    private sealed class Shared
    {
        public readonly List<Enemy> Enemies = [];
    }

    public static List<Enemy> Enemies => My.Enemies;

    [Authored] public SceneObject? m_EyesEvil;
    public EnemyStateID EnemyState;
    public Timer? m_spawnTimer;
    public int m_darkMagicAudioLoopID = -1;

    public EnemyDefinition? EnemyDef => Definition as EnemyDefinition;

    public static int GetNumLivingEnemies() => Enemies.Count;

    [Pending] public void SpawnInit() { }
    [Pending] public static Enemy? GetEnemyWithLeastLife() => null;
    [Pending] public static int CountNumInState(EnemyStateID state) => 0;
    [Pending] public bool SetToIdleIfInterruptible(bool allowForceDropOfItem, bool allowDestructionOfDropItem) => false;
    [Pending] public static void TryForceAllEnemiesToIdle() { }
    [Pending] public static void Enemy_SceneChangeCleanup() { }
}
