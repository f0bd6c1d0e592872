namespace Zuvivi.Events;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class EventConfigRecorder
{
    public static string GetHistoryEventName(EventElfType type) => GetText(HistoryKey(type, "EventName"));

    public static string GetHistoryExtraEventName(EventElfType type) => GetText(HistoryKey(type, "ExtraEventName"));
}
