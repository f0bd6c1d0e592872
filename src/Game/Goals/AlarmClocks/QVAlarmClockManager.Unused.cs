namespace Zuvivi.Goals;

// The game itself doesn't call these.
public static partial class QVAlarmClockManager
{
    public static int GetSleepReduction() => TotalSleepReduction;
}
