/*
 * Reports work capacity as available for any creature, and both totals as 0. The methods for
 * using, refreshing and resetting it have empty bodies, so they leave m_workCapacityLeft and
 * m_workCapacityInitial alone.
 */
namespace Zuvivi.Creatures;

public partial class Monster
{
    [Pending] public void TryUseAWorkCapacity() { }
    [Pending] public bool HasWorkCapacityAvailable() => true;
    [Pending] public void RefreshWorkCapacity(int bonus) { }
    [Pending] public static void ResetAllMonsterCapacity() { }
    [Pending] public static void AllMonsterToSleep() { }
    [Pending] public void ForceSleep() { }
    [Pending] public static int GetTotalWorkCapacity() => 0;
    [Pending] public static int GetTotalRemainingWorkCapacity() => 0;
    [Pending] public static bool ExistHome() => false;
    [Pending] public void InitiateAttackOn(DrawnObject target, AutonomyLevelID autonomyLevel) { }
}
