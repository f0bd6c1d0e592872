namespace Zuvivi.Events;

// The game itself doesn't call these.
public sealed partial class EventConfigRecorder
{
    public static string GetHistoryEventName(EventElfType type) => GetText(HistoryKey(type, "EventName"));

    public static string GetHistoryExtraEventName(EventElfType type) => GetText(HistoryKey(type, "ExtraEventName"));
}
