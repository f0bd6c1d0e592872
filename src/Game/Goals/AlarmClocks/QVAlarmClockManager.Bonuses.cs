namespace Zuvivi.Goals;

public static partial class QVAlarmClockManager
{
    [Pending] public static QVAlarmClock? GetNextAlarmClock() => null;
    [Pending] public static QVAlarmClock? GetAlarmClockWithId(string? id) => null;
    [Pending] public static void OnAlarmsMerge() { }
}
