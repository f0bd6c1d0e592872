using System.Globalization;

namespace Zuvivi.Foundation;

// The device's own days and weeks, and times as texts.
public static partial class Tools
{
    private const int SecondsOfDay = 86400;
    private const int SecondsOfWeek = 604800;

    private static DateTime Now => Session.Clock.LocalNow;

    private static DateTime LocalEpoch => DateTime.UnixEpoch.ToLocalTime();

    public static long ConvertDateTimeToSecond4(DateTime dateTime) => (dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

    public static long ConvertDateTimeToTimeStamp(DateTime time) => (long)(time - LocalEpoch).TotalSeconds;

    public static long convertCurDateTimeToSecond() => ConvertDateTimeToTimeStamp(Now);

    /// <summary>Seconds since 1970 of a local date written "year-month-day-hour-minute-second"; 0 when there is no such date.</summary>
    public static long convertDateTimeToSecond(string? dateStr) => TryReadDate(dateStr, out var date) ? ConvertDateTimeToTimeStamp(date) : 0;

    /// <summary>That date itself; now when there is no such date.</summary>
    public static DateTime convertDateTimeToDateTime(string? dateStr) => TryReadDate(dateStr, out var date) ? date : Now;

    public static DateTime ConvertTimeStampToDateTime(long timeStamp) => new DateTime(1970, 1, 1).AddSeconds(timeStamp);

    /// <summary>Minutes, seconds and hundredths of a second.</summary>
    public static string convertToMinuteTime(int milliTime)
    {
        milliTime = Math.Max(milliTime, 0);
        return $"{milliTime / 60000:00}:{milliTime / 1000 % 60:00}:{milliTime % 1000 / 10:00}";
    }

    /// <summary>Minutes and seconds of a number of seconds.</summary>
    public static string convertToMinuteTime_NoH(int milliTime)
    {
        milliTime = Math.Max(milliTime, 0);
        return $"{milliTime / 60:00}:{milliTime % 60:00}";
    }

    public static string convertToHourTime(long milliTime) => convertToHourTimeBySeconds(milliTime / 1000);

    public static string convertToHourTimeBySeconds(long secondTime) =>
        $"{secondTime / 3600:00}:{secondTime / 60 % 60:00}:{secondTime % 60:00}";

    public static string convertSecondToMSTime(int second) => $"{second % 3600 / 60}m {second % 60}s";

    public static int GetCurrentDayRemainSeconds() => SecondsOfDay - (int)Now.TimeOfDay.TotalSeconds;

    public static TimeSpan GetCurrentDayRemainTimeSpan() => TimeSpan.FromDays(1) - Now.TimeOfDay;

    public static string GetCurrentDayRemainString() => UIUtil.GetFormatTime(GetCurrentDayRemainTimeSpan());

    /// <summary>Seconds until Sunday, 00:00.</summary>
    public static int GetCurrentWeekRemainSeconds() => SecondsOfWeek - (int)Now.DayOfWeek * SecondsOfDay - (int)Now.TimeOfDay.TotalSeconds;

    public static string GetCurrentWeekRemainString() => UIUtil.GetFormatTime(GetCurrentWeekRemainSeconds());

    private static bool TryReadDate(string? text, out DateTime date)
    {
        date = default;
        if (text.IsNullOrEmpty())
            return false;
        int[] parts = [1970, 1, 1, 0, 0, 0];
        string[] given = text.Split('-');
        for (int i = 0; i < Math.Min(given.Length, parts.Length); i++)
            parts[i] = int.Parse(given[i], CultureInfo.InvariantCulture);
        try
        {
            date = new DateTime(parts[0], parts[1], parts[2], parts[3], parts[4], parts[5], DateTimeKind.Local);
            return true;
        }
        catch (ArgumentOutOfRangeException)
        {
            Session.Log.Warning($"There is no date \"{text}\".");
            return false;
        }
    }
}
