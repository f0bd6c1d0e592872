namespace Zuvivi.Persistence;

/// <summary>A time that its owner enjoys. What was played of it is gone. What the date has taken comes back when the clock is set back.</summary>
public sealed class Period
{
    private static readonly TimeSpan day = TimeSpan.FromDays(1);

    public TimeSpan Length { get; set; }

    public TimeSpan Played { get; set; }

    /// <summary>What has passed between times of play, up to a day at once.</summary>
    public TimeSpan Nights { get; set; }

    /// <summary>How far the date has jumped by more than that; below zero, the clock is behind.</summary>
    public TimeSpan Jumps { get; set; }

    /// <summary>Bought while the clock was behind. Nobody knows how far, so the way to the right date costs nothing.</summary>
    public bool IsFromBehind { get; set; }

    /// <summary>Bought while the date was in doubt, it begins with the first confirmed one.</summary>
    public bool HasBegun { get; set; }

    /// <summary>It ends at midnight, and the day on which it begins counts.</summary>
    public bool IsInDays { get; set; }

    /// <summary>All that an older save tells of it.</summary>
    public DateTime? KnownEnd { get; set; }

    /// <summary>Not even its length is known. An earlier date may still tell that it is longer.</summary>
    public bool IsLengthGuessed { get; set; }

    internal TimeSpan Left => Unplayed - Max(Jumps, TimeSpan.Zero);

    /// <summary>If it is over, then only by the date. When that proves wrong, it goes on.</summary>
    internal bool MayGoOn => Unplayed > TimeSpan.Zero;

    private TimeSpan Unplayed => Length - Played - Max(Nights, TimeSpan.Zero);

    /// <param name="jump">The clock's, so far.</param>
    internal void Begin(DateTime now, TimeSpan jump)
    {
        HasBegun = true;
        if (KnownEnd is not { } end)
        {
            Played = IsInDays ? now.TimeOfDay : TimeSpan.Zero;
            FollowClock(jump);
            return;
        }
        IsLengthGuessed = Length <= TimeSpan.Zero;
        if (IsLengthGuessed)
            Length = Max(end - now, TimeSpan.Zero);
        // This date may be the wrong one.
        Jumps = Length - (end - now);
    }

    internal void Pass(DateTime now, TimeSpan played, TimeSpan moved)
    {
        if (IsLengthGuessed && KnownEnd - now is { } left && left > Left + day)
        {
            (Length, Jumps, IsLengthGuessed) = (Length - Unplayed + left, TimeSpan.Zero, false);
            return;
        }
        // A jump that has ended it may prove wrong, and until then nothing more of it is used up.
        bool isHeld = MayGoOn && Left <= TimeSpan.Zero;
        if (Left > TimeSpan.Zero)
            Played += played;
        if (moved.Duration() > day)
            Jump(moved);
        else if (!isHeld)
            Nights = Max(Nights + moved, -day);
    }

    /// <param name="jump">The clock's, so far.</param>
    internal void Extend(TimeSpan more, TimeSpan jump)
    {
        IsLengthGuessed = false;
        // The date can't take more than there was.
        Jumps = Min(Jumps, Unplayed);
        FollowClock(jump);
        (Length, KnownEnd) = (Length + more, KnownEnd + more);
    }

    private void Jump(TimeSpan moved)
    {
        Jumps += moved;
        // Still behind, it counts as a night, or whoever plays every other day there would pay for none.
        if (moved > TimeSpan.Zero && Jumps < -day)
            (Nights, Jumps) = (Nights + day, Jumps - day);
        else if (moved > TimeSpan.Zero && IsFromBehind)
            (Jumps, IsFromBehind) = (Min(Jumps, TimeSpan.Zero), false);
    }

    private void FollowClock(TimeSpan jump)
    {
        if (jump >= -day)
            return;
        Jumps = Min(Jumps, jump);
        IsFromBehind = true;
    }

    private static TimeSpan Max(TimeSpan first, TimeSpan second) => first > second ? first : second;

    private static TimeSpan Min(TimeSpan first, TimeSpan second) => first < second ? first : second;
}
