namespace Zuvivi.Goals;

/// <summary>The bonuses of the alarm clock.</summary>
public static partial class QVAlarmClockManager
{
    [Pending] public static void OnEnterHome() { }
    [Pending] public static void OnStarCountUpdated() { }

    [Pending] public static void OnSave(SaveData_PlayerData record) { }
    [Pending] public static void OnLoad(SaveData_PlayerData record) { }
}
