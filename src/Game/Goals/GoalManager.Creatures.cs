namespace Zuvivi.Goals;

public static partial class GoalManager
{
    [Pending] public static bool IsAllLandHealGoalComplete => false;
    [Pending] public static void ZuviviPowerChanged() { }
}
