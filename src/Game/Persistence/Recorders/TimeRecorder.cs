namespace Zuvivi.Persistence;

/// <summary>How long the player was there this week, and how long without entering a level.</summary>
public sealed class TimeRecorder()
    : FlatRecorder(
        recordKey,
        "firstLoginGameTime",
        "firstLoginGameTime_today",
        "onlineTimeThisWeekRecord",
        "onlineTimeThisWeekNotNoramlLevelRecord"
    )
{
    public const string recordKey = "TimeRecorder";
    private const string Week = "week";
    private const string OnlineSecond = "weekOnlineSecond";
    private const string NoPlayLevelSecond = "weekNoPlayLevelSecond";

    public static TimeRecorder Instance => CustomSaveData.GetInstance().GetRecorder<TimeRecorder>(recordKey)!;

    private bool IsThisWeek => TimeUtils.IsSameWeekToNow(GetTime(Week));

    public void UpdatePerSecond()
    {
        UpdateWeekRecord();
        SetWeekOnlineSecond(GetWeekOnlineSecond() + 1);
        SetWeekNoPlayLevelSecond(GetWeekNoPlayLevelSecond() + 1);
    }

    public int GetWeekOnlineSecond() => IsThisWeek ? ServerUtils.GetInt(Record, OnlineSecond) : 0;

    public int GetWeekNoPlayLevelSecond() => IsThisWeek ? ServerUtils.GetInt(Record, NoPlayLevelSecond) : 0;

    public void SetWeekOnlineSecond(int second) => Record[OnlineSecond] = second;

    public void SetWeekNoPlayLevelSecond(int second) => Record[NoPlayLevelSecond] = second;

    /// <summary>Both counters start anew on Monday.</summary>
    public void UpdateWeekRecord()
    {
        if (IsThisWeek)
            return;
        SetWeekOnlineSecond(0);
        SetWeekNoPlayLevelSecond(0);
        SetTime(Week, TimeUtils.GetMondayDateNow());
    }
}
