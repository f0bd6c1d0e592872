using System.Globalization;

namespace Zuvivi.Ui;

/// <summary>What panels, cards and the HUD share: texts, looks, prices, rewards, lists and small dialogs.</summary>
public static partial class UIUtil
{
    private static string D => LocalizedText.Get("UI/Time/Day");

    private static string H => LocalizedText.Get("UI/Time/Hour");

    private static string M => LocalizedText.Get("UI/Time/Minute");

    private static string S => LocalizedText.Get("UI/Time/Second");

    // The icons of the HUD have no room for the words of Japanese and Korean.
    private static string ShortD => LocalizedText.Get("UI/Time/ShortDay");

    private static string ShortH => LocalizedText.Get("UI/Time/ShortHour");

    private static string ShortM => LocalizedText.Get("UI/Time/ShortMinute");

    private static string ShortS => LocalizedText.Get("UI/Time/ShortSecond");

    /// <summary>A countdown of at most two units, in the player's language.</summary>
    [return: Names(ContentKind.Mixed)]
    public static string GetFormatTime(TimeSpan timeSpan)
    {
        if (timeSpan.TotalSeconds < 1)
            return "0" + S;
        Span<(int, string)> parts =
        [
            (timeSpan.Days, D),
            (timeSpan.Hours, H),
            (timeSpan.Minutes, M),
            (timeSpan.Days > 0 ? 0 : timeSpan.Seconds, S),
        ];
        string text = "";
        int written = 0;
        foreach (var (number, unit) in parts)
            if (number > 0 && written++ < 2)
                text += number + unit;
        return text;
    }

    public static string GetFormatTime(int secondsLeft) => GetFormatTime(TimeSpan.FromSeconds(Math.Max(secondsLeft, 0)));

    /// <summary>A countdown to something that begins, ends or pays. While the date is in doubt, it says so.</summary>
    public static string GetWaitText(TimeSpan left) =>
        Since.IsInDoubt ? LocalizedText.Get("Services/Date/Awaited") : GetFormatTime(left).SpaceUnits();

    /// <summary>The time until a moment; empty without one.</summary>
    public static string GetFormatTime(TimeStamp? endTimeStamp) => endTimeStamp is null ? "" : GetFormatTime(endTimeStamp.SecondsLeft);

    /// <summary>A short countdown of at most two units: "1d 5h".</summary>
    /// <param name="isShowSeconds">By default they show only in the last hour.</param>
    [return: Names(ContentKind.Mixed)]
    public static string GetFormatTime_BySecond_TwoUnit(TimeSpan timeSpan, bool? isShowSeconds = null)
    {
        if (timeSpan.TotalSeconds < 1)
            return "0" + ShortS;
        Span<(int, string, string)> parts =
        [
            (timeSpan.Days, "", ShortD),
            (timeSpan.Hours, " ", ShortH),
            (timeSpan.Minutes, " ", ShortM),
            (isShowSeconds ?? timeSpan.TotalHours < 1 ? timeSpan.Seconds : 0, " ", ShortS),
        ];
        string text = "";
        int written = 0;
        foreach (var (number, space, unit) in parts)
            if (number > 0 && written++ < 2)
                text += $"{space}{number}{unit}";
        return text;
    }

    /// <summary>A short countdown of at most three units: "1d2h3m".</summary>
    [return: Names(ContentKind.Mixed)]
    public static string GetFormatTime_BySecond_ThreeUnit(TimeSpan timeSpan)
    {
        if (timeSpan.TotalSeconds < 1)
            return "0" + S;
        Span<(int, string)> parts = [(timeSpan.Days, D), (timeSpan.Hours, H), (timeSpan.Minutes, M), (timeSpan.Seconds, S)];
        string text = "";
        int written = 0;
        foreach (var (number, unit) in parts)
            if (number > 0 && written++ < 3)
                text += $"{number}{unit}";
        return text;
    }

    /// <summary>The largest unit alone, in the player's language; empty below a second.</summary>
    [return: Names(ContentKind.Mixed)]
    public static string GetTimespanString_OneUnit(TimeSpan timeSpan) =>
        timeSpan.Days > 0 ? timeSpan.Days + D
        : timeSpan.Hours > 0 ? timeSpan.Hours + H
        : timeSpan.Minutes > 0 ? timeSpan.Minutes + M
        : timeSpan.Seconds > 0 ? timeSpan.Seconds + S
        : "";

    /// <summary>How long ago a save was made. It was made by this computer's clock.</summary>
    [return: Names(ContentKind.Mixed)]
    public static string GetDateTimeOffsetStringAgo(DateTimeOffset time)
    {
        if (time <= DateTimeOffset.MinValue)
            return "";
        var ago = new DateTimeOffset(Session.Clock.UtcNow) - time;
        return ago.Days > 0 ? Text("Script/CloudSave_LastSave_Days_Plural", ago.Days)
            : ago.Hours > 0 ? Text("Script/CloudSave_LastSave_Hours_Plural", ago.Hours)
            : ago.Minutes > 0 ? Text("Script/CloudSave_LastSave_Minutes_Plural", ago.Minutes)
            : ago.Seconds > 0 ? LocalizedText.Get("Script/CloudSave_LastSave_JustNow")
            : "";

        static string Text(string term, int number) => LocalizedText.Get(term).Replace("{0}", $"{number}", StringComparison.Ordinal);
    }

    /// <summary>Reads seconds (10 digits) or milliseconds (13 digits) since 1970.</summary>
    public static bool TryParseTimeStampToDateTimeOffest(string? timestampUtc, out DateTimeOffset time)
    {
        time = new DateTimeOffset(Session.Clock.UtcNow).ToOffset(Session.Clock.LocalOffset);
        if (
            timestampUtc is not { Length: 10 or 13 }
            || !long.TryParse(timestampUtc, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long number)
        )
            return false;
        time = timestampUtc.Length == 10 ? DateTimeOffset.FromUnixTimeSeconds(number) : DateTimeOffset.FromUnixTimeMilliseconds(number);
        return true;
    }
}
