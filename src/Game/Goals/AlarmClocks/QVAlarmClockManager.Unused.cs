namespace Zuvivi.Goals;

// Members of the agreed interface that the game itself doesn't use.
public static partial class QVAlarmClockManager
{
    public static int GetSleepReduction() => TotalSleepReduction;
}
