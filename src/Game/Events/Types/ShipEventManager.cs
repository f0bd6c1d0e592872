namespace Zuvivi.Events;

/// <summary>The ship event.</summary>
public static partial class ShipEventManager
{
    [Pending] public static bool IsRunning() => false;
    [Pending] public static int GetItemPoint(string templateName) => 0;
    [Pending] public static void AddPoint(int points) { }
}
