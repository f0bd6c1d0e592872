/*
 * Holds a pending tap handler that takes an item and does nothing.
 */
namespace Zuvivi.Events;

public static partial class CornEventManager
{
    [Pending] public static void OnTapCorn(DrawnObject item) { }
}
