using System.Globalization;

namespace Zuvivi.Publisher;

/// <summary>
/// The dates that a clock has shown lately. One that it has shown before brings no new day: the clock was set, and the day of before
/// goes on. So several dates can be today.
/// </summary>
public sealed class ShownDates
{
    private const string Format = "yyyyMMdd";

    // More would lock out whoever has lived with a wrong date for weeks.
    private const int MostKept = 7;

    public List<DateTime> Dates { get; set; } = [];

    public List<DateTime> Today { get; set; } = [];

    public static ShownDates Read(string text) =>
        text.Split(';') is [var dates, var today] ? new() { Dates = ReadList(dates), Today = ReadList(today) } : new();

    public string Write() => $"{WriteList(Dates)};{WriteList(Today)}";

    public bool Knows(DateTime date) => Dates.Contains(date.Date);

    /// <summary>The clock was set back to a date that it had shown, or has got to one from which it was set back.</summary>
    public bool IsShownAgain() => Today.Count > 1;

    public bool IsToday(DateTime date) => Today.Contains(date.Date);

    /// <summary>The midnight that brings the next new day. One that leads to a date shown before doesn't.</summary>
    public DateTime NextDay(DateTime now)
    {
        var next = now.Date.AddDays(1);
        while (Knows(next))
            next = next.AddDays(1);
        return next;
    }

    /// <returns>Whether the clock has just got to that date.</returns>
    public bool Show(DateTime date)
    {
        if (IsToday(date))
            return false;
        if (Knows(date))
            Today.Add(date.Date);
        else
            (Today, Dates) = ([date.Date], [.. Dates.TakeLast(MostKept - 1), date.Date]);
        return true;
    }

    private static string WriteList(List<DateTime> dates) =>
        string.Join(' ', dates.Select(static date => date.ToString(Format, CultureInfo.InvariantCulture)));

    private static List<DateTime> ReadList(string text) =>
        [
            .. text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(static date =>
                    DateTime.TryParseExact(date, Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var read) ? read : default
                ),
        ];
}
