namespace Zuvivi.Events;

/// <summary>What is kept of each event.</summary>
[Pending]
public static partial class EventRecorder
{
    public static bool GetKXEventGroundUnlockState(string eventName, string flag) => false;

    public static void SetTwinEventHealAllLandState(string eventName, bool hasHealAll, bool isMainLevel)
    {
    }

    public static bool GetTwinEventHealAllLandState(string eventName, bool isMainLevel) => false;
}
