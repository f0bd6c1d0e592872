namespace Zuvivi.Foundation;

/// <summary>
/// The rule for every saved moment from which a player waits, such as the last claim: only a later date starts a new day or
/// ends a wait. A moment that lies ahead stays as it is, or setting the computer's clock to and fro would pay. Only one from
/// a date that has proved wrong counts as the moment at which the clock was set right: it locks nobody out for longer than
/// the feature's own wait.
/// </summary>
public static class Since
{
    /// <summary>The moment itself, or when the clock was set right after it.</summary>
    public static DateTime Real(DateTime moment) => ClockRecorder.Instance.Correct(moment);

    /// <summary>A later day has begun.</summary>
    public static bool IsNewDay(DateTime moment) => TimeUtils.IsNextDay(Real(moment));

    /// <summary>Negative while the moment lies ahead.</summary>
    public static TimeSpan Elapsed(DateTime moment) => TimeUtils.UtcNow - Real(moment);

    /// <summary>The stamp of what happens now, after an earlier one. It never moves back, or a day's count would begin anew.</summary>
    public static DateTime Next(DateTime last) => Real(last) is var real && real > TimeUtils.UtcNow ? real : TimeUtils.UtcNow;

    public static bool HasPassed(DateTime moment, TimeSpan wait) => Elapsed(moment) >= wait;

    /// <summary>
    /// What is left of a period that its owner enjoys, such as unlimited energy; negative once it is over. The saved end never
    /// changes: a clock that was set wrong neither revives a period nor uses it up.
    /// </summary>
    /// <param name="length">From the beginning to the end.</param>
    public static TimeSpan Left(DateTime end, TimeSpan length) => ClockRecorder.Instance.CorrectEnd(end, length) - TimeUtils.UtcNow;

    /// <summary>The end of a wait, which was saved in place of its beginning.</summary>
    public static DateTime RealEnd(DateTime end, TimeSpan wait) => end - DateTime.MinValue < wait ? end : Real(end - wait) + wait;
}
