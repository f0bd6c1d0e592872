namespace Zuvivi.Events;

/// <summary>What is kept of each event.</summary>
[Pending]
public static partial class EventRecorder
{
    public static bool GetGoalRewardState(string eventName) => false;
    public static void SetGoalRewardState(string eventName, bool wasRewarded) { }

    public static bool GetKXEventGroundUnlockState(string eventName, string flag) => false;

    public static void SetTwinEventHealAllLandState(string eventName, bool hasHealAll, bool isMainLevel)
    {
    }

    public static bool GetTwinEventHealAllLandState(string eventName, bool isMainLevel) => false;

    public static int GetTwinEventLivingCellCount(string eventName, bool isMainLevel) => 0;
}
