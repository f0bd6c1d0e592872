namespace Zuvivi.Goals;

/// <summary>The bonuses of the alarm clock.</summary>
public static partial class QVAlarmClockManager
{
    [Pending] public static void OnEnterHome() { }
}
