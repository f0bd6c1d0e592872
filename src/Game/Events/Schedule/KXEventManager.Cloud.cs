namespace Zuvivi.Events;

// What the cloud copy needs.
public static partial class KXEventManager
{
    /// <summary>The level ids of all current events, twin events' sub-levels included; none while the events don't run.</summary>
    [Pending] public static IReadOnlyCollection<string>? GetCurrentEventLevelIDs() => null;
}
