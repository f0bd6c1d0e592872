namespace Zuvivi.Events;

/// <summary>Values that hold for the current server day only.</summary>
public sealed class DayRecorder() : FlatRecorder(recordKey, "trackEventHasPlayState")
{
    public const string recordKey = "DayRecorder";
    private const string CanPlay = "_trackEventcanPlayState";

    public static DayRecorder Instance => CustomSaveData.GetInstance().GetRecorder<DayRecorder>(recordKey)!;

    public bool GetToday_TrackEventCanPlayState(string eventName) => GetTodayDict().GetValueOrDefault(eventName + CanPlay) is true;

    public void SetToday_TrackEventCanPlayState(string eventName, bool state) => GetTodayDict()[eventName + CanPlay] = state;

    public Dictionary<string, object?> GetTodayDict()
    {
        if (Record.GetValueOrDefault("today") is not Dictionary<string, object?> today || !TimeUtils.IsToday(TimeUtils.ToServerUTCTime(ServerUtils.GetString(today, "todayTime"))))
            Record["today"] = today = new() { ["todayTime"] = TimeUtils.ToUtcTimeStr(TimeUtils.UtcNow.Date) };
        return today;
    }
}
