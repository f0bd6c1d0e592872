namespace Zuvivi.Persistence;

/// <summary>How long the player was there this week, and how long without entering a level.</summary>
public sealed class TimeRecorder() : FlatRecorder(recordKey, "firstLoginGameTime", "firstLoginGameTime_today", "onlineTimeThisWeekRecord",
    "onlineTimeThisWeekNotNoramlLevelRecord")
{
    public const string recordKey = "TimeRecorder";
    private const string Week = "week", OnlineSecond = "weekOnlineSecond", NoPlayLevelSecond = "weekNoPlayLevelSecond";

    public static TimeRecorder Instance => CustomSaveData.GetInstance().GetRecorder<TimeRecorder>(recordKey)!;

    public void UpdatePerSecond()
    {
        SetWeekOnlineSecond(GetWeekOnlineSecond() + 1);
        SetWeekNoPlayLevelSecond(GetWeekNoPlayLevelSecond() + 1);
    }

    public int GetWeekOnlineSecond()
    {
        UpdateWeekRecord();
        return ServerUtils.GetInt(Record, OnlineSecond);
    }

    public int GetWeekNoPlayLevelSecond()
    {
        UpdateWeekRecord();
        return ServerUtils.GetInt(Record, NoPlayLevelSecond);
    }

    public void SetWeekOnlineSecond(int second) => Record[OnlineSecond] = second;

    public void SetWeekNoPlayLevelSecond(int second) => Record[NoPlayLevelSecond] = second;

    /// <summary>Both counters start anew on Monday.</summary>
    public void UpdateWeekRecord()
    {
        var monday = TimeUtils.GetMondayDateNow();
        if (TimeUtils.GetMondayDateSameWeek(GetTime(Week)) == monday)
            return;
        SetWeekOnlineSecond(0);
        SetWeekNoPlayLevelSecond(0);
        SetTime(Week, monday);
    }
}
