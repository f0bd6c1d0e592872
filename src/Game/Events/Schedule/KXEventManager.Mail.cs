namespace Zuvivi.Events;

public static partial class KXEventManager
{
    [Pending] public static ActiveInfo? GetActiveInfo(string eventName) => null;
    [Pending] public static object? GetConfig(string eventName, string key) => null;
    [Pending] public static void EnterEvent(string eventName) { }
}
