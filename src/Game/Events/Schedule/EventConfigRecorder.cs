namespace Zuvivi.Events;

/// <summary>Player data that is saved across events: the tag and the weekly events played last.</summary>
public sealed partial class EventConfigRecorder() : FlatRecorder(recordKey)
{
    public const string recordKey = "EventConfigRecorder";
    public const string OldPlayerTag = "A";
    public const string NewPlayerTag = "C";

    public static EventConfigRecorder Instance => CustomSaveData.GetInstance().GetRecorder<EventConfigRecorder>(recordKey)!;

    public static string GetPlayerEventTag() => GetText("eventTag");

    public static void SetPlayerEventTag(string tag) => SetText("eventTag", tag);

    public static DateTime GetReferenceTime() => Instance.GetTime("referenceTime");

    public static void SetReferenceTime(DateTime time) => Instance.SetTime("referenceTime", time);

    public static void SetHistoryEventName(EventElfType type, string name) => SetText(HistoryKey(type, "EventName"), name);

    public static void SetHistoryExtraEventName(EventElfType type, string name) => SetText(HistoryKey(type, "ExtraEventName"), name);

    public static ActiveInfo? GetLastEventInfo() => ReadJson<ActiveInfo>(Instance.Record, "lastEventInfo", recordKey + "_lastEventInfo");

    public static void SetLastEventInfo(ActiveInfo? info)
    {
        if (info is not null)
            SetText("lastEventInfo", Json.Write(info));
    }

    private static string? HistoryKey(EventElfType type, string ending) =>
        type switch
        {
            EventElfType.Animal => "historyAnimal" + ending,
            EventElfType.Princess => "historyPrincess" + ending,
            _ => null,
        };

    private static string GetText(string? key) => key is null ? "" : ServerUtils.GetString(Instance.Record, key);

    private static void SetText(string? key, string text)
    {
        if (key is not null)
            Instance.Record[key] = text;
    }
}
