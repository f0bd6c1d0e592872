/*
 * Takes the calls for event discovery with empty bodies, so they have no effect here.
 */
namespace Zuvivi.Collections;

/// <summary>The book of an event.</summary>
[Pending]
public static partial class DiscoveryManager
{
    public static void TryItemDiscovered_Event(DrawnObject item)
    {
    }

    [Pending] public static void OnStart() { }
    [Pending] public static void LoadEventDiscovery(string levelID) { }
}
