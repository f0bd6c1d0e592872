namespace Zuvivi.Seasonal;

/// <summary>An extra activity's dates, the lowest app version that runs it, and its other settings.</summary>
public sealed partial class ExtraActivityConfig
{
    // The state is asked for in every frame, and comparing versions allocates.
    private bool? isActive;

    public TimeAboutEvent? date { get; set; }

    public string openVersion
    {
        get;
        set => (field, isActive) = (value, null);
    } = "";

    public Dictionary<string, object?> otherCfg { get; set; } = [];

    public UtilState GetState() =>
        !IsActive() ? UtilState.Close
        : IsOpening() ? UtilState.Open
        : InShowTime() ? UtilState.Notice
        : UtilState.Close;

    public bool IsActive() => isActive ??= GameVersionHelper.Instance.CompareLocalVersion(openVersion, CompareOption.LargeOrEqual);

    public bool IsOpening() => date is not null && IsNowBetween(date.StartTime, date.EndTime);

    /// <summary>It is announced or running.</summary>
    public bool InShowTime() => date is not null && IsNowBetween(date.NoticeTime, date.EndTime);

    public int GetTimeToStart() => date is not null && IsNowBetween(date.NoticeTime, date.StartTime) ? SecondsUntil(date.StartTime) : 0;

    public int GetTimeToEnd() => IsOpening() ? SecondsUntil(GetEndTime()) : 0;

    public DateTime GetStartTime() => date?.StartTime ?? default;

    public DateTime GetEndTime() => date?.EndTime ?? default;

    public string TryGetConfig(string key) => Json.TextOf(otherCfg.GetValueOrDefault(key)) ?? "";

    public ExtraActivityConfig Copy() => Json.Read<ExtraActivityConfig>(Json.Write(this))!;

    private static bool IsNowBetween(DateTime from, DateTime to) => TimeUtils.IsBeforeNow(from) && TimeUtils.IsFuture(to);

    private static int SecondsUntil(DateTime time) => (int)(time - TimeUtils.UtcNow).TotalSeconds;
}
