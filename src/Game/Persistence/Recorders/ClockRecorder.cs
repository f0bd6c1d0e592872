using Zuvivi.Publisher;

namespace Zuvivi.Persistence;

/// <summary>
/// The garden's own time, by which days and waits go. It passes while the game is played. What has passed between two times of play,
/// such as a night, is read from the clock. After that was turned back, only the way to each next date counts, and only once.
/// </summary>
public sealed class ClockRecorder() : FlatRecorder(recordKey, "latest", "setRight", "before", "now")
{
    public const string recordKey = "ClockRecorder";
    private const string SeenKey = "seen";

    // No wait is longer than that. A clock that loses its date with each start would lead beyond the calendar.
    private static readonly TimeSpan day = TimeSpan.FromDays(1);
    private static readonly TimeSpan year = TimeSpan.FromDays(366);

    private Seen seen = new();
    private double followedAt;

    public static ClockRecorder Instance => CustomSaveData.GetInstance().GetRecorder<ClockRecorder>(recordKey)!;

    /// <summary>The garden's time. It never runs back.</summary>
    public DateTime Time => Followed.Time.GetValueOrDefault();

    /// <summary>How much of it has passed since the date came into doubt.</summary>
    public TimeSpan Doubted => Followed.Doubted;

    /// <summary>The date of the last save before this run.</summary>
    public DateTime LastRun { get; private set; }

    private Seen Followed
    {
        get
        {
            Follow();
            return seen;
        }
    }

    /// <summary>Whether a date belongs to the garden's present day. After the clock was turned, several do.</summary>
    public bool IsToday(DateTime date) => Followed.Dates.IsToday(date);

    /// <summary>
    /// When the day begins that follows the garden's present one. A lead over the computer's clock doesn't grow while the game is closed,
    /// so only that clock's midnight is certain.
    /// </summary>
    public DateTime NextDay => Followed.Dates.NextDay(TimeUtils.UtcNow) + (NorvikSdk.Own?.Lead ?? TimeSpan.Zero);

    public void Follow()
    {
        // A new garden, or one of an older version.
        seen.Time ??= seen.Latest = TimeUtils.UtcNow;
        PassPlayedTime();
        if (!Since.IsInDoubt)
            PassTimeBetween(TimeUtils.UtcNow);
    }

    public override void OnDataLoad(Dictionary<string, object?> dict)
    {
        base.OnDataLoad(dict);
        seen = ReadJson<Seen>(Record, SeenKey, recordKey) ?? new();
        LastRun = seen.Latest;
    }

    public override void OnDataSave(Dictionary<string, object?> dict)
    {
        Record[SeenKey] = Json.Write(Followed);
        base.OnDataSave(dict);
    }

    private void PassPlayedTime()
    {
        var played = TimeSpan.FromSeconds(Math.Max(Session.Clock.RealTime - followedAt, 0));
        followedAt = Session.Clock.RealTime;
        (seen.Time, seen.Latest, seen.Doubted) = (seen.Time + played, seen.Latest + played, seen.Doubted + played);
    }

    private void PassTimeBetween(DateTime now)
    {
        seen.Doubted = TimeSpan.Zero;
        bool isNextDate = seen.Dates.Show(now);
        var between = now - seen.Latest;
        if (between > TimeSpan.Zero && (isNextDate || !seen.Dates.IsShownAgain()))
            seen.Time += between < year ? between : year;
        // A clock that is only some hours behind catches up by itself.
        if (between > TimeSpan.Zero || between < -day)
            seen.Latest = now;
    }

    private sealed class Seen
    {
        /// <summary>The garden's time.</summary>
        public DateTime? Time { get; set; }

        /// <summary>What the clock showed at that time.</summary>
        public DateTime Latest { get; set; }

        public TimeSpan Doubted { get; set; }

        public ShownDates Dates { get; set; } = new();
    }
}
