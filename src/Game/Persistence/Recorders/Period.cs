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

    internal TimeSpan Left => Length - Spent - (Away > TimeSpan.Zero ? Away : TimeSpan.Zero);

    internal void Pass(DateTime now, TimeSpan played, TimeSpan moved)
    {
        // An earlier date than the one by which the length was guessed tells that more is left.
        if (!HasBegun || IsLengthGuessed && KnownEnd - now > Left)
        {
            Begin(now);
            return;
        }
        Spent += played;
        // Set back by more than it ever moved ahead, the clock was right before.
        if (Away > TimeSpan.Zero && Away + moved < -tolerance)
            (Spent, Away) = (Spent + Away, TimeSpan.Zero);
        bool wasOver = Left <= TimeSpan.Zero;
        // As long as it is behind, nights pass as ever.
        if (moved > TimeSpan.Zero && Away + moved < -tolerance)
            Spent += moved;
        else
            Away += moved;
        HasLeaptOver = Left <= TimeSpan.Zero && (wasOver ? HasLeaptOver : moved > leap);
    }

    internal void Extend(TimeSpan more)
    {
        IsLengthGuessed = false;
        if (HasLeaptOver)
            (Length, Spent, Away) = (Length - Spent, TimeSpan.Zero, Length - Spent);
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
