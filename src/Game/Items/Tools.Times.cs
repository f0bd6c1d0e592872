namespace Zuvivi.Items;

// The device's own days and weeks, and times as texts.
public static partial class Tools
{
    private const int SecondsOfDay = 86400;
    private const int SecondsOfWeek = 604800;

    private static DateTime Now => Session.Clock.LocalNow;

    public static long ConvertDateTimeToSecond4(DateTime dateTime) => (dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;
}
