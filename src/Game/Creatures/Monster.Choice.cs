/*
 * Answers questions about a creature's next action with constants and starts nothing. The Try
 * methods and the checks give false, GetClosestEnemy gives null, and the Initiate methods have
 * empty bodies, so a call leaves the creature's state and target as they were.
 */
namespace Zuvivi.Creatures;

public partial class Monster
{
    [Pending] public void ChooseAnAutonomousAction() { }
    [Pending] public bool TrySendToSleep() => false;
    [Pending] public bool TrySendToRelax() => false;
    [Pending] public void PickFillerAction() { }
    [Pending] public bool TryFindHarvestTarget() => false;
    [Pending] public static bool IsBoardTooFullOfActiveMonsters() => false;
    /// <summary>
    /// Each call gives a new empty list, so a caller can loop over it without a null check.
    /// </summary>
    [Pending] public List<Enemy> GetPotentialEnemyTargets() => [];
    [Pending] public Enemy? GetClosestEnemy() => null;
    [Pending] public bool CanAutonomouslyAttack() => false;
    [Pending] public void InitiateHarvestOnReservedObject(DrawnObject target, AutonomyLevelID autonomyLevel) { }
    [Pending] public void InitiateBuildOnReservedObject(DrawnObject target, AutonomyLevelID autonomyLevel) { }
    [Pending] public void InitiateWorkOnObject(DrawnObject target, AutonomyLevelID autonomyLevel) { }
    [Pending] public void InitiateLeafBuildOnReservedObject(DrawnObject target, AutonomyLevelID autonomyLevel) { }
    [Pending] public void InitiatePlayerDirectedAttackOn(DrawnObject target) { }
}
