namespace Zuvivi.Persistence;

/// <summary>
/// All times that the player has paid for, such as a month of gems, and what is left of each. They begin, and pass, only while the
/// date is confirmed. The computer's clock may be wrong, so a jump of the date costs only until it is taken back. Where the clock was
/// set back, the way to where it was costs nothing.
/// </summary>
public sealed class PeriodRecorder() : FlatRecorder(recordKey)
{
    public const string recordKey = "PeriodRecorder";
    private const string BookKey = "periods";
    private const string OldBookKey = "book";

    // From the first year to any that a clock shows.
    private static readonly TimeSpan firstDate = TimeSpan.FromDays(700_000);

    private Book book = new();
    private double followedAt;

    public static PeriodRecorder Instance => CustomSaveData.GetInstance().GetRecorder<PeriodRecorder>(recordKey)!;

    private Book Followed
    {
        get
        {
            Follow();
            return book;
        }
    }

    // The services' time runs on when the clock is set back a little. A period then gets back what the wrong clock took.
    private static DateTime Date => TimeUtils.UtcNow - (NorvikSdk.Own?.Lead ?? TimeSpan.Zero);

    /// <summary>The clock was set back, and by all that one can tell hasn't been set right since.</summary>
    public bool IsBehind => Followed.Jump < -TimeSpan.FromDays(1);

    public bool Has(string key) => book.Periods.ContainsKey(key);

    /// <summary>Not above zero when it is over, or was never bought.</summary>
    public TimeSpan Left(string key) => Followed.Periods.GetValueOrDefault(key)?.Left ?? TimeSpan.Zero;

    /// <summary>The whole length, with all extensions.</summary>
    public TimeSpan Length(string key) => book.Periods.GetValueOrDefault(key)?.Length ?? TimeSpan.Zero;

    public void Begin(string key, TimeSpan length) => book.Periods[key] = new Period { Length = length };

    /// <summary>Today is the first of so many days.</summary>
    public void BeginDays(string key, int days) => book.Periods[key] = new Period { Length = TimeSpan.FromDays(days), IsInDays = true };

    /// <summary>Adds to what is left, or begins a new one.</summary>
    public void Extend(string key, TimeSpan length)
    {
        if (Followed.Periods.GetValueOrDefault(key) is { MayGoOn: true } period)
            period.Extend(length, book.Jump);
        else
            Begin(key, length);
    }

    /// <summary>Takes over one of which an older save knows the end.</summary>
    /// <param name="length">Zero if it isn't known.</param>
    public void Adopt(string key, DateTime end, TimeSpan length) => book.Periods[key] = new Period { Length = length, KnownEnd = end };

    public void Follow()
    {
        var played = TimeSpan.FromSeconds(Math.Max(Session.Clock.RealTime - followedAt, 0));
        followedAt = Session.Clock.RealTime;
        if (Since.IsInDoubt)
        {
            book.Date += played;
            return;
        }
        var now = Date;
        // Two clocks never agree to the last moment.
        if ((now - book.Date - played).Duration() < TimeSpan.FromSeconds(1))
            now = book.Date + played;
        var moved = now - book.Date - played;
        book.Move(moved);
        foreach (var period in book.Periods.Values)
        {
            if (period.HasBegun)
                period.Pass(now, played, moved);
            else
                period.Begin(now, book.Jump);
        }
        book.Date = now;
    }

    public override void OnDataLoad(Dictionary<string, object?> dict)
    {
        base.OnDataLoad(dict);
        book = ReadJson<Book>(Record, BookKey, recordKey) ?? new();
        // An older version took a garden's first date for one.
        if (book.Jump > firstDate)
            book.Jump = TimeSpan.Zero;
        if (ReadJson<OldBook>(Record, OldBookKey, recordKey) is { } old)
            (book.Date, book.Periods) = (
                old.Date,
                old.Periods.ToDictionary(static period => period.Key, static period => period.Value.TakeOver())
            );
    }

    public override void OnDataSave(Dictionary<string, object?> dict)
    {
        Record[BookKey] = Json.Write(Followed);
        Record.Remove(OldBookKey);
        base.OnDataSave(dict);
    }

    private sealed class Book
    {
        private static readonly TimeSpan day = TimeSpan.FromDays(1);
        private static readonly TimeSpan week = TimeSpan.FromDays(7);

        public DateTime Date { get; set; }

        /// <summary>The clock's, of more than a day, until it is taken back; below zero, how far the clock is behind.</summary>
        public TimeSpan Jump { get; set; }

        /// <summary>The date on which the last one ahead has landed.</summary>
        public DateTime JumpedTo { get; set; }

        public Dictionary<string, Period> Periods { get; set; } = [];

        public void Move(TimeSpan moved)
        {
            // A new book has no date yet.
            if (moved.Duration() <= day || moved > firstDate)
                return;
            var (rest, date) = (Jump + moved, Date + moved);
            if (moved > TimeSpan.Zero)
            {
                // Where the clock is wrong, a smaller step ahead is a time away.
                bool isAway = Jump >= TimeSpan.Zero ? moved <= Jump : moved <= week && Jump < -week && rest < -day;
                if (!isAway)
                    (Jump, JumpedTo) = (Jump >= TimeSpan.Zero ? moved : rest, date);
            }
            else if (rest >= -day && rest <= 2 * day)
                Jump = TimeSpan.Zero;
            else
                // One ahead may be taken back in several steps. One that ends after it has nothing to do with it.
                Jump = Jump > TimeSpan.Zero && date >= JumpedTo ? moved : rest;
        }
    }

    private sealed class OldBook
    {
        public DateTime Date { get; set; }

        public Dictionary<string, OldPeriod> Periods { get; set; } = [];
    }
}
