using System.Globalization;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Zuvivi.Publisher;

/// <summary>
/// When a value opens, year after year. The answer depends on rule and time alone, so that every start reads the same.
/// </summary>
internal sealed partial class CalendarRule
{
    private const int WindowsInList = 6;
    private static readonly DateTime firstMonday = new(1970, 1, 5, 0, 0, 0, DateTimeKind.Utc);

    private readonly JsonNode value;
    private readonly Func<DateTime, int> indexOf;
    private readonly Func<int, DateTime> startOf;
    private readonly int shift;
    private readonly int days;
    private readonly int notice;
    private readonly int keep;

    public CalendarRule(JsonObject written)
    {
        Key = (string?)written["key"] ?? throw new FormatException("a key is missing");
        value = written["value"] ?? throw new FormatException($"{Key} has no value");
        shift = (int?)written["shift"] ?? 0;
        days = (int?)written["days"] ?? 1;
        notice = (int?)written["notice"] ?? 0;
        keep = (int?)written["keep"] ?? 3;
        string every = (string?)written["every"] ?? "";
        string start = (string?)written["start"] ?? "";
        (indexOf, startOf) = Parse(every, start) ?? throw new FormatException($"{Key}: \"{every}\" and \"{start}\" name no day");
    }

    public string Key { get; }

    /// <summary>The running window, else the last one while it is kept, else the next.</summary>
    public CalendarWindow At(DateTime now)
    {
        CalendarWindow? kept = null;
        for (int index = indexOf(now) - 2; ; index++)
        {
            var window = WindowOf(index);
            if (now < window.Start)
                return kept ?? window;
            if (now < window.End)
                return window;
            if (now < window.End.AddDays(keep))
                kept = window;
        }
    }

    /// <summary>The value with the window's dates in their places.</summary>
    public JsonNode Value(CalendarWindow window) => Fill(value, window)!;

    private static (Func<DateTime, int>, Func<int, DateTime>)? Parse(string every, string start)
    {
        var parts = start.Split(' ');
        if (
            every == "year"
            && parts.Length == 3
            && int.TryParse(parts[0], out int nth)
            && DayOf(parts[1]) is { } weekday
            && int.TryParse(parts[2], out int month)
            && nth is >= 1 and <= 4
            && month is >= 1 and <= 12
        )
            return (now => now.Year, year => Nth(nth, weekday, Day(year, month, 1)));
        if (
            every == "year"
            && DateTime.TryParseExact("2024-" + start, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
        )
            return (now => now.Year, year => Day(year, date.Month, date.Day));
        if (every == "month" && int.TryParse(start, out int dayOfMonth) && dayOfMonth is >= 1 and <= 31)
            return (now => now.Year * 12 + now.Month - 1, index => Day(index / 12, index % 12 + 1, dayOfMonth));
        var count = every == "week" ? ["1"] : every.Split(' ');
        if (
            count is [var number, ..]
            && (every == "week" || count is [_, "weeks"])
            && int.TryParse(number, out int weeks)
            && weeks > 0
            && DayOf(start) is { } dayOfWeek
        )
            return (
                now => (int)Math.Floor((now - firstMonday).TotalDays / (7 * weeks)),
                index => firstMonday.AddDays(7 * weeks * index + ((int)dayOfWeek + 6) % 7)
            );
        return null;
    }

    // The 29th of February is the 28th in most years.
    private static DateTime Day(int year, int month, int day) =>
        new(year, month, Math.Min(day, DateTime.DaysInMonth(year, month)), 0, 0, 0, DateTimeKind.Utc);

    private static DateTime Nth(int nth, DayOfWeek day, DateTime first) =>
        first.AddDays(((int)day - (int)first.DayOfWeek + 7) % 7 + 7 * (nth - 1));

    private static DayOfWeek? DayOf(string name) =>
        name switch
        {
            "Mon" => DayOfWeek.Monday,
            "Tue" => DayOfWeek.Tuesday,
            "Wed" => DayOfWeek.Wednesday,
            "Thu" => DayOfWeek.Thursday,
            "Fri" => DayOfWeek.Friday,
            "Sat" => DayOfWeek.Saturday,
            "Sun" => DayOfWeek.Sunday,
            _ => null,
        };

    private static string Write(DateTime time, string format = "yyyy-MM-dd HH:mm:ssZ") =>
        time.ToString(format, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"\{(notice|start|end)(?:([+-]\d+)d)?(?::([^}]+))?\}")]
    private static partial Regex Place();

    private CalendarWindow WindowOf(int index)
    {
        var start = startOf(index).AddDays(shift);
        return new CalendarWindow(start.AddDays(-notice), start, start.AddDays(days));
    }

    private JsonNode? Fill(JsonNode? node, CalendarWindow window)
    {
        switch (node)
        {
            case JsonObject members:
                var made = new JsonObject();
                foreach (var (name, member) in members)
                    made[name] = Fill(member, window);
                return made;
            case JsonArray list:
                return new JsonArray(list.Select(element => Fill(element, window)).ToArray());
            case JsonValue leaf when leaf.TryGetValue(out string? text):
                return text == "{times}" ? Times(window) : JsonValue.Create(Fill(text, window));
            default:
                return node?.DeepClone();
        }
    }

    private static string Fill(string text, CalendarWindow window) =>
        Place()
            .Replace(text, place =>
            {
                var time = place.Groups[1].Value switch
                {
                    "notice" => window.Notice,
                    "start" => window.Start,
                    _ => window.End,
                };
                if (place.Groups[2].Success)
                    time = time.AddDays(int.Parse(place.Groups[2].Value, CultureInfo.InvariantCulture));
                return place.Groups[3].Success ? Write(time, place.Groups[3].Value) : Write(time);
            });

    private JsonArray Times(CalendarWindow first)
    {
        var times = new JsonArray();
        int index = indexOf(first.Start) - 2;
        while (WindowOf(index).Start < first.Start)
            index++;
        for (int i = 0; i < WindowsInList; i++)
        {
            var window = WindowOf(index + i);
            times.Add(
                new JsonObject
                {
                    ["notice"] = Write(window.Notice),
                    ["start"] = Write(window.Start),
                    ["end"] = Write(window.End),
                }
            );
        }
        return times;
    }
}
