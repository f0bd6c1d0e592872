namespace Zuvivi.Goals;

public static partial class QVAlarmClockManager
{
    /// <summary>By how many percent alarm clocks shorten the creatures' sleep.</summary>
    [Pending] public static int TotalSleepReduction => 0;
}
