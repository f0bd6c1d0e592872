using System.Globalization;

namespace Zuvivi.Seasonal;

/// <summary>One dated window of a season, in the computer's local time.</summary>
public sealed class ActivityTimeData
{
    public string startTime = "";
    public string endTime = "";
    public LeafActivityType type;
    public string nameLocKey = "";
    public long startSecTime = -1;
    public string? savedStartTimeStr;
    public long endSecTime = -1;
    public string? savedEndTimeStr;

    public long StartSecTime
    {
        get => Seconds(startTime, ref savedStartTimeStr, ref startSecTime, ":::Parse Activity Start Time Error:::");
        set => (startSecTime, savedStartTimeStr) = (value, startTime);
    }

    public long EndSecTime => Seconds(endTime, ref savedEndTimeStr, ref endSecTime, ":::Parse Activity End Time Error:::");

    public bool Contains(long second) => second < EndSecTime && StartSecTime < second;

    private static long Seconds(string text, ref string? cachedText, ref long cached, string error)
    {
        if (cached >= 0 && text == cachedText)
            return cached;
        if (!DateTime.TryParse(text, CultureInfo.InvariantCulture, out var time))
            Session.Log.Warning(error);
        cachedText = text;
        return cached = Tools.ConvertDateTimeToSecond4(time);
    }
}
