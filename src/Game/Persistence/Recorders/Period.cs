namespace Zuvivi.Persistence;

/// <summary>
/// A time that its owner enjoys. What was played of it is gone. What has passed besides by the date may prove wrong: it comes back
/// when the clock is set right.
/// </summary>
public sealed class Period
{
    private static readonly TimeSpan day = TimeSpan.FromDays(1);

    public TimeSpan Length { get; set; }

    public TimeSpan Spent { get; set; }

    /// <summary>How far the date has moved while the game wasn't played; below zero after the clock was set back.</summary>
    public TimeSpan Away { get; set; }

    /// <summary>What has surely passed between times of play.</summary>
    public TimeSpan Nights { get; set; }

    /// <summary>Those of them that have passed before the period's begin, by the date. They are gone, wherever the clock goes.</summary>
    public TimeSpan NightsBehind { get; set; }

    /// <summary>How far the date had moved when a period that was over by that was extended.</summary>
    public TimeSpan Leap { get; set; }

    /// <summary>The rest of then. Up to there, the date costs no more.</summary>
    public TimeSpan LeapCost { get; set; }

    /// <summary>Bought while the date was in doubt, it begins with the first confirmed one.</summary>
    public bool HasBegun { get; set; }

    /// <summary>It ends at midnight, and the day on which it begins counts.</summary>
    public bool IsInDays { get; set; }

    /// <summary>All that an older save tells of it.</summary>
    public DateTime? KnownEnd { get; set; }

    /// <summary>Not even its length is known.</summary>
    public bool IsLengthGuessed { get; set; }

    internal TimeSpan Left => Length - Spent - Cost;

    /// <summary>If it is over, then only by the date. When that proves wrong, it goes on.</summary>
    internal bool MayGoOn => Left > TimeSpan.Zero || Spent + Nights < Length;

    // A clock that was set right may differ from before by some hours.
    private bool IsBehind => Away < -day;

    private TimeSpan Cost => IsBehind ? Nights : Max(NightsBehind, Away > Leap ? Away - Leap + LeapCost : Min(Away, LeapCost));

    internal void Pass(DateTime now, TimeSpan played, TimeSpan moved)
    {
        // An earlier date than the one by which the length was guessed tells that more is left.
        if (!HasBegun || IsLengthGuessed && KnownEnd - now > Left)
        {
            Begin(now);
            return;
        }
        if (Left > TimeSpan.Zero)
            Spent += played;
        Away += moved;
        // A longer way may be a wrong clock's. Behind, it counts as a day, or whoever plays every other day would pay for none.
        var night = moved <= day || IsBehind ? Max(Min(moved, day), TimeSpan.Zero) : TimeSpan.Zero;
        Nights += night;
        if (IsBehind)
            NightsBehind += night;
    }

    internal void Extend(TimeSpan more)
    {
        IsLengthGuessed = false;
        if (Left <= TimeSpan.Zero)
            (Leap, LeapCost) = (Away, Length - Spent);
        Length += more;
    }

    private void Begin(DateTime now)
    {
        HasBegun = true;
        if (KnownEnd is not { } end)
        {
            (Spent, Away) = (IsInDays ? now.TimeOfDay : TimeSpan.Zero, -ClockRecorder.Instance.Behind);
            return;
        }
        IsLengthGuessed |= Length <= TimeSpan.Zero;
        if (IsLengthGuessed)
            (Length, Spent) = (end > now ? end - now : TimeSpan.Zero, TimeSpan.Zero);
        // This date may be the wrong one.
        Away = Length - (end - now);
    }

    private static TimeSpan Max(TimeSpan first, TimeSpan second) => first > second ? first : second;

    private static TimeSpan Min(TimeSpan first, TimeSpan second) => first < second ? first : second;
}
