using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>A UTC time as the decimal text of its ticks, the form in which the ad features store times.</summary>
internal static class TicksText
{
    public static string Of(DateTime time) => time.Ticks.ToString(CultureInfo.InvariantCulture);

    public static DateTime? Read(string? text) =>
        long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out long ticks) && ticks <= DateTime.MaxValue.Ticks
            ? new DateTime(ticks, DateTimeKind.Utc)
            : null;
}
