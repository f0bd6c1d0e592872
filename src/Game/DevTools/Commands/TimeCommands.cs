using System.Collections;
using System.Globalization;

namespace Zuvivi.DevTools;

/// <summary>Commands that let time pass.</summary>
internal static class TimeCommands
{
    private const string ClockHelp =
        "clock +3d: moves the world's clock by days, hours (h), minutes (m) or seconds (s), or to a date such as 2027-10-30";
    private static readonly TimeSpan farthest = TimeSpan.FromDays(100 * 365);

    [Command("clock", ClockHelp)]
    internal static IEnumerator Clock(string change)
    {
        if (NorvikSdk.Own is not { } services)
            throw new CommandException("The services aren't running, so their clock can't be moved.");
        var shift = Shift(change, services.ClockShift);
        if (shift is not { } known || known.Duration() > farthest)
            throw new CommandException($"Use it so: {ClockHelp}");
        services.ClockShift = known;
        bool isAnswered = false;
        NetworkHelper.TryExecuteWithServerTime(_ => isAnswered = true, () => isAnswered = true);
        for (int i = 0; i < 600 && !isAnswered; i++)
            yield return null;
        // As after the computer's sleep: homes and energy catch up.
        World.Current.TellPause(false);
    }

    [Command("wait", "wait 5: lets so many seconds of play pass", WorksInVisit = true)]
    internal static IEnumerator Pass(float seconds)
    {
        if (seconds is not (>= 0 and <= 3000))
            throw new CommandException("Wait from 0 to 3000 seconds.");
        for (double end = Session.Clock.UnscaledTime + seconds; Session.Clock.UnscaledTime < end; )
            yield return null;
    }

    private static TimeSpan? Shift(string change, TimeSpan now)
    {
        if (
            DateTime.TryParseExact(
                change,
                ["yyyy-MM-dd", "yyyy-MM-ddTHH:mm"],
                CultureInfo.InvariantCulture,
                DateTimeStyles.None,
                out var date
            )
        )
            return date - Session.Clock.UtcNow;
        int unit = change[^1] switch
        {
            'd' => 86400,
            'h' => 3600,
            'm' => 60,
            's' => 1,
            _ => 0,
        };
        return unit > 0 && short.TryParse(change[..^1], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out short count)
            ? now + TimeSpan.FromSeconds((long)count * unit)
            : null;
    }
}
