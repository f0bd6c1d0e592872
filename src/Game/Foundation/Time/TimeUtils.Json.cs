using System.Globalization;

namespace Zuvivi.Foundation;

// Dates as milliseconds since 1970, the way some JSON writers put them.
public static partial class TimeUtils
{
    private const long EpochTicks = 621_355_968_000_000_000;
    private const long MaxTicks = 3_155_378_975_999_999_999;

    public static DateTime ConvertJavaScriptTicksToDateTime(long milliseconds) => new(EpochTicks + milliseconds * 10_000, DateTimeKind.Utc);

    public static long ConvertDateTimeToJavaScriptTicks(DateTime time, TimeSpan offset) =>
        (ToUniversalTicks(time, offset) - EpochTicks) / 10_000;

    public static long ConvertDateTimeToJavaScriptTicks(DateTime time, bool convertToUtc = true) =>
        ((convertToUtc ? ToUniversalTicks(time) : time.Ticks) - EpochTicks) / 10_000;

    public static long ToUniversalTicks(DateTime time) => ToUniversalTicks(time, TimeSpan.FromTicks(GetUtcOffset(time)));

    public static long ToUniversalTicks(DateTime time, TimeSpan offset) =>
        time.Kind == DateTimeKind.Utc ? time.Ticks : Math.Clamp(time.Ticks - offset.Ticks, 0, MaxTicks);

    /// <summary>What the device's zone is ahead of UTC at that moment, in ticks.</summary>
    public static long GetUtcOffset(DateTime time) => TimeZoneInfo.Local.GetUtcOffset(time).Ticks;

    public static void WriteDateTimeString(TextWriter writer, DateTime time, TimeSpan? offset = null, DateTimeKind? kind = null)
    {
        var zone = offset ?? TimeSpan.FromTicks(GetUtcOffset(time));
        writer.Write("\"\\/Date(");
        writer.Write(ConvertDateTimeToJavaScriptTicks(time, zone).ToString(CultureInfo.InvariantCulture));
        if ((kind ?? time.Kind) != DateTimeKind.Utc)
            writer.Write($"{(zone < TimeSpan.Zero ? '-' : '+')}{zone.Duration():hhmm}");
        writer.Write(")\\/\"");
    }
}
