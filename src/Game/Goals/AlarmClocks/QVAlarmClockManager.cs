namespace Zuvivi.Goals;

/// <summary>The bonuses of the alarm clock.</summary>
public static partial class QVAlarmClockManager
{
    [Pending] public static void OnEnterHome() { }
    [Pending] public static void OnStarCountUpdated() { }

    [Pending] public static void OnSave(SaveData_PlayerData record) { }
    [Pending] public static void OnLoad(SaveData_PlayerData record) { }
    [Pending] public static void OnPurchaseAlarm(string saveId) { }
    /// <summary>Sends the alarm funnel's "fail" for the clock with this store id, if there is one.</summary>
    [Pending] public static void TrackFailedPurchase(string saveId) { }
}
