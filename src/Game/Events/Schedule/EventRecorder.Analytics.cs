namespace Zuvivi.Events;

public static partial class EventRecorder
{
    [Pending] public static List<string> GetAllEventName() => [];

    /// <summary>An event's records. They aren't saved yet, and last for the run.</summary>
    [Pending]
    public static Dictionary<string, object?> GetDict(string eventName)
    {
        var sections = Session.Of<UnsavedSections>();
        sections.TryAdd(eventName, []);
        return sections[eventName];
    }

    private sealed class UnsavedSections : Dictionary<string, Dictionary<string, object?>>;
}
