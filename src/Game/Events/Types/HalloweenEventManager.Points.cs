/*
 * Holds pending members of the Halloween manager: fixed answers of false and 0, and empty bodies.
 */
namespace Zuvivi.Events;

public static partial class HalloweenEventManager
{
    [Pending] public static bool IsRunning() => false;
    [Pending] public static int GetItemPoint(string templateName) => 0;
    [Pending] public static void AddPoint(int points) { }
    [Pending] public static void OnTapWitchHouse(DrawnObject item) { }
}
