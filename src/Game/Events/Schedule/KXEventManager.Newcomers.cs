namespace Zuvivi.Events;

public static partial class KXEventManager
{
    /// <summary>Opens the event for new players, who have just signed in for the seventh time.</summary>
    [Pending] public static void CheckNewPlayerEvent(bool force) { }
}
