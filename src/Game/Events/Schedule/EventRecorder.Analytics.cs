namespace Zuvivi.Events;

public static partial class EventRecorder
{
    [Pending] public static List<string> GetAllEventName() => [];
    [Pending] public static Dictionary<string, object?> GetDict(string eventName) => [];
}
