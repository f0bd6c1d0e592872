using System.Globalization;

namespace Zuvivi.Content;

/// <summary>Dates on the screen, as the player's language and clock have them. What is stored, sent or logged doesn't use it.</summary>
public static class DateText
{
    /// <summary>27 December in English, 27. Dezember in German.</summary>
    [return: Names(ContentKind.Mixed)]
    public static string DayAndMonth(DateTime utc) => DayAndMonthOf(ToLocal(utc));

    /// <summary>27 December 2026.</summary>
    [return: Names(ContentKind.Mixed)]
    public static string Full(DateTime time)
    {
        var local = time.Kind == DateTimeKind.Local ? time : ToLocal(time);
        return string.Format(
            null,
            LocalizedText.Get("UI/Date/WithYear"),
            DayAndMonthOf(local),
            local.Year.ToString(CultureInfo.InvariantCulture)
        );
    }

    private static DateTime ToLocal(DateTime utc) => DateTime.SpecifyKind(utc, DateTimeKind.Unspecified) + Session.Clock.LocalOffset;

    private static string DayAndMonthOf(DateTime local)
    {
        string day = (Localization.CurrentCode, local.Day) switch
        {
            ("fr", 1) => "1er",
            ("pt-BR", 1) => "1º",
            _ => local.Day.ToString(CultureInfo.InvariantCulture),
        };
        string month = LocalizedText.Get("UI/Date/Months").Split(',').ElementAtOrDefault(local.Month - 1) ?? "";
        return string.Format(null, LocalizedText.Get("UI/Date/DayAndMonth"), day, month);
    }
}
