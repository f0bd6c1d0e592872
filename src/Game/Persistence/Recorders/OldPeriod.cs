namespace Zuvivi.Persistence;

/// <summary>How older versions kept a <see cref="Period"/>.</summary>
internal sealed class OldPeriod
{
    public TimeSpan Length { get; set; }

    /// <summary>What was played.</summary>
    public TimeSpan Spent { get; set; }

    /// <summary>How far the date has moved besides, with the nights.</summary>
    public TimeSpan Away { get; set; }

    public TimeSpan Nights { get; set; }

    /// <summary>The way of the date beyond the end, before an extension. It costs nothing.</summary>
    public TimeSpan Leap { get; set; }

    public TimeSpan LeapCost { get; set; }

    public bool HasBegun { get; set; }

    public bool IsInDays { get; set; }

    public DateTime? KnownEnd { get; set; }

    public bool IsLengthGuessed { get; set; }

    public Period TakeOver() =>
        new()
        {
            Length = Length,
            Played = Spent,
            Nights = Nights,
            Jumps = (Away > LeapCost && Away <= Leap ? LeapCost : Away - Leap + LeapCost) - Nights,
            HasBegun = HasBegun,
            IsInDays = IsInDays,
            KnownEnd = KnownEnd,
            IsLengthGuessed = IsLengthGuessed,
        };
}
