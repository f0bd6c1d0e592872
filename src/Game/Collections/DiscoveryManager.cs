namespace Zuvivi.Collections;

/// <summary>The book of an event.</summary>
[Pending]
public static partial class DiscoveryManager
{
    public static void TryItemDiscovered_Event(DrawnObject item)
    {
    }
}
