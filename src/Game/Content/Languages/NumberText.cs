using System.Globalization;

namespace Zuvivi.Content;

/// <summary>Numbers on the screen, as the player's language writes them. What is stored, sent or logged doesn't use it.</summary>
public static class NumberText
{
    private const char NoBreakSpace = '\u00a0';

    private static readonly NumberFormatInfo[] groupings =
    [
        .. new[] { ",.", ".,", "\u00a0," }.Select(static marks =>
            NumberFormatInfo.ReadOnly(new() { NumberGroupSeparator = marks[..1], NumberDecimalSeparator = marks[1..] })
        ),
    ];

    /// <summary>2,650 in English, 2.650 in German, 2 650 in Russian.</summary>
    [return: Names(ContentKind.Mixed)]
    public static string Grouped(long value)
    {
        string text = value.ToString("N0", CultureInfo.InvariantCulture);
        return Localization.CurrentCode switch
        {
            "de" or "it" or "nl" or "pt-BR" or "tr" => text.Replace(',', '.'),
            "fr" or "ru" => text.Replace(',', NoBreakSpace),
            // Spanish leaves four digits together.
            "es" => value is > -10_000 and < 10_000 ? text.Replace(",", "", StringComparison.Ordinal) : text.Replace(',', NoBreakSpace),
            _ => text,
        };
    }

    /// <summary>A text with numbers, such as "1,305 / 5,000".</summary>
    [return: Names(ContentKind.Mixed)]
    public static string Of(NumberedText text) => text.ToStringAndClear();

    /// <summary>A whole number on the screen, also one that was written before the language changed.</summary>
    public static long? Read(string text)
    {
        foreach (var grouping in groupings)
            if (long.TryParse(text, NumberStyles.AllowThousands | NumberStyles.AllowLeadingSign, grouping, out long number))
                return number;
        return null;
    }

    /// <summary>Turkish writes the sign first, and behind a plus or minus.</summary>
    [return: Names(ContentKind.Mixed)]
    public static string Percent(string number) =>
        Localization.CurrentCode != "tr" ? number + "%"
        : number is ['+' or '-', .. var digits] ? $"{number[0]}%{digits}"
        : "%" + number;

    /// <summary>Rewrites a text such as "225%" from a remote value. Any other stays as it is.</summary>
    public static string PercentFrom(string? text) => text is [.. var number, '%'] ? Percent(number) : text ?? "";

    /// <summary>With one decimal place: 5.6% in English, 5,6% in German.</summary>
    [return: Names(ContentKind.Mixed)]
    public static string Percent(double number)
    {
        string text = number.ToString("0.0", CultureInfo.InvariantCulture);
        return Percent(Localization.CurrentCode is "en" or "ja" or "ko" or "zh-CN" or "zh-TW" ? text : text.Replace('.', ','));
    }

    [return: Names(ContentKind.Mixed)]
    public static string Percent(int number) => Percent(number.ToString(CultureInfo.InvariantCulture));
}
