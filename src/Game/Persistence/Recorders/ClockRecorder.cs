using Zuvivi.Publisher;

namespace Zuvivi.Persistence;

/// <summary>
/// What the clock has shown while its date was confirmed. A date that it has shown before brings no new day and ends no wait: the
/// clock was turned, and no time has passed.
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

    /// <summary>The time by which waits go. It never runs back; while the date is in doubt, only what is played of it passes.</summary>
    public DateTime Time => Followed.Time ?? TimeUtils.UtcNow;

    /// <summary>How much of that time has passed since the date was last confirmed; null if it never was.</summary>
    public TimeSpan? Doubted => Followed.Time is null ? null : seen.Doubted;

    /// <summary>The date of the last save before this run.</summary>
    public DateTime LastRun { get; private set; }

    /// <summary>Whether a date belongs to this day of the garden. After the clock was turned, several do.</summary>
    public bool IsToday(DateTime date) => Followed.Dates.IsToday(date);

    /// <summary>
    /// Time passes with the confirmed date. When that leaps to a day that it has shown before, or back, the garden's day goes on.
    /// </summary>
    public void Follow()
    {
        var played = TimeSpan.FromSeconds(Math.Max(Session.Clock.RealTime - followedAt, 0));
        followedAt = Session.Clock.RealTime;
        if (Since.IsInDoubt)
        {
            (seen.Time, seen.Latest, seen.Doubted) = (seen.Time + played, seen.Latest + played, seen.Doubted + played);
            return;
        }
        seen.Doubted = TimeSpan.Zero;
        var now = TimeUtils.UtcNow;
        var passed = now - seen.Latest;
        if (passed <= TimeSpan.Zero && passed > -day)
            return;
        if (seen.Time is null)
            seen.Time = now;
        else if (passed > TimeSpan.Zero && (passed <= day || !seen.Dates.Knows(now)))
            seen.Time += passed;
        seen.Latest = now;
        seen.Dates.Show(now);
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

    private sealed class Seen
    {
        public DateTime Latest { get; set; }

        public DateTime? Time { get; set; }

        public TimeSpan Doubted { get; set; }

        public ShownDates Dates { get; set; } = new();
    }
}
