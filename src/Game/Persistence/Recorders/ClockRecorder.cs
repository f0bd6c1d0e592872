using Zuvivi.Publisher;

namespace Zuvivi.Persistence;

/// <summary>
/// The time by which the garden's days and waits go. It passes while the game is played. What has passed in between, such as a night,
/// is read from the clock, but only if that shows a new date: a clock that shows an old one again was turned.
/// </summary>
public sealed class ClockRecorder() : FlatRecorder(recordKey, "latest", "setRight", "before", "now")
{
    public const string recordKey = "ClockRecorder";
    private const string SeenKey = "seen";

    private static readonly TimeSpan day = TimeSpan.FromDays(1);

    private Seen seen = new();
    private double followedAt;

    public static ClockRecorder Instance => CustomSaveData.GetInstance().GetRecorder<ClockRecorder>(recordKey)!;

    private Seen Followed
    {
        get
        {
            Follow();
            return seen;
        }
    }

    /// <summary>The time by which waits go. It never runs back.</summary>
    public DateTime Time => Followed.Time ?? TimeUtils.UtcNow;

    /// <summary>How much of that time has passed since the date was last confirmed; null if it never was.</summary>
    public TimeSpan? Doubted => Followed.Time is null ? null : seen.Doubted;

    /// <summary>The date of the last save before this run.</summary>
    public DateTime LastRun { get; private set; }

    /// <summary>Whether a date belongs to this day of the garden. After the clock was turned, several do.</summary>
    public bool IsToday(DateTime date) => Followed.Dates.IsToday(date);

    public void Follow()
    {
        if (seen.Time is null && (Since.IsInDoubt ? NorvikSdk.Own?.Confirmed : TimeUtils.UtcNow) is { } first)
            seen.Time = seen.Latest = first;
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
        seen.Dates.Show(now);
        var between = now - seen.Latest;
        if (between > TimeSpan.Zero && !seen.Dates.IsShownAgain())
            seen.Time += between;
        // One that is only some hours behind catches up.
        if (between > TimeSpan.Zero || between < -day)
            seen.Latest = now;
    }

    private sealed class Seen
    {
        /// <summary>Null until a date is confirmed.</summary>
        public DateTime? Time { get; set; }

        /// <summary>Where the clock was then.</summary>
        public DateTime Latest { get; set; }

        public TimeSpan Doubted { get; set; }

        public ShownDates Dates { get; set; } = new();
    }
}
