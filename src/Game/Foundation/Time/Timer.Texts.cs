using System.Globalization;

namespace Zuvivi.Foundation;

public sealed partial class Timer
{
    /// <summary>The time left as a text such as "1h 5m 20s".</summary>
    public string GetDisplayString() => GetDisplayString(m_timeLeft, false);

    public static string GetDisplayString(float totalSeconds, bool addLeadingZeros) => GetDisplayString(totalSeconds, addLeadingZeros, 3);

    /// <summary>A countdown text with one to three units. With fewer than three the last one is rounded up.</summary>
    public static string GetDisplayString(float totalSeconds, bool addLeadingZeros, int numberOfSignificantSections) =>
        Display(
            totalSeconds,
            addLeadingZeros,
            numberOfSignificantSections,
            LocalizedText.Time_Abbreviation_Hours,
            LocalizedText.Time_Abbreviation_Minutes,
            LocalizedText.Time_Abbreviation_Seconds
        );

    /// <summary>The time left as a clock would show it.</summary>
    public string GetDisplayString2(int numberOfSignificantSections) =>
        Display(m_timeLeft, false, numberOfSignificantSections, ":", ":", "");

    [return: Names(ContentKind.Mixed)]
    private static string Display(float totalSeconds, bool zeros, int sections, string hour, string minute, string second)
    {
        if (sections is < 1 or > 3)
            MyDebug.LogErrorSp("Timer.GetDisplayString() only handles 1-3 significant sections. You are asking for: " + sections);
        long total = Math.Abs((long)totalSeconds);
        long hours = total / 3600;
        long minutes = total % 3600 / 60;
        long seconds = total % 60;
        string minutePiece = minutes > 0 ? Number(minutes, zeros) + minute : "";
        string secondPiece = seconds > 0 ? Number(seconds, zeros) + second : "";
        return (hours, minutes, sections) switch
        {
            (> 0, _, 1) => Number(hours + 1, false) + hour,
            (> 0, _, 2) => $"{Number(hours, false)}{hour} {Number(minutes + 1, zeros)}{minute}",
            (> 0, _, _) => $"{Number(hours, false)}{hour} {minutePiece} {secondPiece}",
            (_, > 0, 1) => Number(minutes + 1, zeros) + minute,
            (_, > 0, _) => $"{minutePiece} {secondPiece}",
            _ => secondPiece,
        };
    }

    private static string Number(long value, bool leadingZero) => value.ToString(leadingZero ? "00" : "0", CultureInfo.InvariantCulture);
}
