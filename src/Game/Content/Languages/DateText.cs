using System.Globalization;

namespace Zuvivi.Content;

/// <summary>Dates on the screen, as the player's language and clock have them. What is stored, sent or logged doesn't use it.</summary>
public static class DateText
{
    /// <summary>27 December in English, 27. Dezember in German.</summary>
    public static string DayAndMonth(DateTime utc)
    {
        var local = DateTime.SpecifyKind(utc, DateTimeKind.Unspecified) + Session.Clock.LocalOffset;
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
