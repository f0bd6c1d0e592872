namespace Zuvivi.Creatures;

// The game itself doesn't call these.
public partial class Monster
{
    /// <summary>Enemies near enough to fight.</summary>
    public List<Enemy> GetPotentialEnemyTargets() => Enemy.Enemies.FindAll(CanAutonomouslyAttack);

    public static int GetTotalWorkCapacity() => Monsters.Sum(static monster => monster.m_workCapacityInitial);

    public static void TryForceAllMonstersToIdle()
    {
        foreach (var monster in Monsters.ToArray())
            monster.SetToIdleIfInterruptible(allowForceDropOfItem: false);
    }

    /// <summary>Finds the best builder that can leave its work, and frees it.</summary>
    public static Monster? GetMostEligibleBuilder() =>
        BestBuilders.Find(static monster => monster.IsFreeToBuild && monster.SetToIdleIfInterruptible(allowForceDropOfItem: false))
        ?? BestBuilders.Find(static monster =>
            monster.CanInterruptToBuild && monster.SetToIdleIfInterruptible(allowForceDropOfItem: false)
        );

    public bool IsFreeToBuild => Idle && MonsterState is (MonsterStateID.Idle or MonsterStateID.Wander);

    public bool CanInterruptToBuild => Idle && !InAHome;

    public bool IsHome => HasAHome && m_homeLevelID == Game.CurrentLevelID;

    public static void SetPausedFromGuide(bool paused) => PausedByGuide = paused;
}
