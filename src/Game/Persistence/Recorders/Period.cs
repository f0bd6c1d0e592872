namespace Zuvivi.Persistence;

/// <summary>
/// A time that its owner enjoys. What was played of it is gone. What has passed besides by the date may prove wrong: it comes back
/// when the clock is set right.
/// </summary>
public sealed class Period
{
    // Clocks that were set right differ a little from before.
    private static readonly TimeSpan tolerance = TimeSpan.FromHours(1), leap = TimeSpan.FromDays(1);

    public TimeSpan Length { get; set; }

    public TimeSpan Spent { get; set; }

    /// <summary>How far the date has moved while the game wasn't played; below zero after the clock was set back.</summary>
    public TimeSpan Away { get; set; }

    /// <summary>What the date had cost when the clock was set back to before the period's begin. It counts until the clock is past that again.</summary>
    public TimeSpan CostBefore { get; set; }

    /// <summary>How far the date had moved when a period that was over by that was extended.</summary>
    public TimeSpan Leap { get; set; }

    /// <summary>The rest of then. Up to there, the date costs no more.</summary>
    public TimeSpan LeapCost { get; set; }

    /// <summary>It ended while the date leapt by days. If that proves wrong, it goes on.</summary>
    public bool HasLeaptOver { get; set; }

    /// <summary>Bought while the date was in doubt, it begins with the first confirmed one.</summary>
    public bool HasBegun { get; set; }

    /// <summary>It ends at midnight, and the day on which it begins counts.</summary>
    public bool IsInDays { get; set; }

    /// <summary>All that an older save tells of it.</summary>
    public DateTime? KnownEnd { get; set; }

    /// <summary>Not even its length is known.</summary>
    public bool IsLengthGuessed { get; set; }

    internal TimeSpan Left => Length - Spent - Cost;

    private TimeSpan Cost => Away <= TimeSpan.Zero ? CostBefore : Away > Leap ? Away - Leap + LeapCost : Away < LeapCost ? Away : LeapCost;

    internal void Pass(DateTime now, TimeSpan played, TimeSpan moved)
    {
        // An earlier date than the one by which the length was guessed tells that more is left.
        if (!HasBegun || IsLengthGuessed && KnownEnd - now > Left)
        {
            Begin(now);
            return;
        }
        bool wasOver = Left <= TimeSpan.Zero, isBehind = Away + moved < -tolerance;
        if (!wasOver)
            Spent += played;
        // As long as it is behind, nights pass as ever.
        if (isBehind && moved > TimeSpan.Zero)
            Spent += moved;
        else
            (CostBefore, Away) = (isBehind ? Cost : TimeSpan.Zero, Away + moved);
        HasLeaptOver = Left <= TimeSpan.Zero && Spent < Length && (wasOver ? HasLeaptOver : moved > leap);
    }

    internal void Extend(TimeSpan more)
    {
        IsLengthGuessed = false;
        if (HasLeaptOver && Away > TimeSpan.Zero)
            (Leap, LeapCost) = (Away, Length - Spent);
        else if (HasLeaptOver)
            CostBefore = Length - Spent;
        Length += more;
    }

    private void Begin(DateTime now)
    {
        HasBegun = true;
        if (KnownEnd is not { } end)
        {
            Spent = IsInDays ? now.TimeOfDay : TimeSpan.Zero;
            return;
        }
        IsLengthGuessed |= Length <= TimeSpan.Zero;
        if (IsLengthGuessed)
            (Length, Spent) = (end > now ? end - now : TimeSpan.Zero, TimeSpan.Zero);
        // This date may be the wrong one.
        Away = Length - (end - now);
    }
}
