namespace Zuvivi.Events;

/// <summary>The Halloween event.</summary>
[Pending]
public static partial class HalloweenEventManager
{
    public static bool IsEvent(string eventName) => false;

    [Pending] public static void UpdateStatePerSecond() { }
}
