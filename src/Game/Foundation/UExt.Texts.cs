using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Zuvivi.Foundation;

// Numbers, codes and times from texts, and back.
public static partial class UExt
{
    /// <summary>Parses the value's string form as an integer; −1 for null, 0 when it isn't one.</summary>
    public static int Int32(object? obj) =>
        obj is null ? -1
        : int.TryParse(
            TextOf(obj, "Error in UExt::Int32(). Trying to convert:"),
            NumberStyles.Integer,
            CultureInfo.InvariantCulture,
            out int number
        )
            ? number
        : 0;

    public static float Float(object? obj) =>
        float.TryParse(
            TextOf(obj, "Error in UExt::Float(). Trying to convert:"),
            NumberStyles.Float | NumberStyles.AllowThousands,
            CultureInfo.InvariantCulture,
            out float number
        )
            ? number
            : 0;

    /// <summary>Truncates toward zero; an out-of-range value becomes the minimum integer.</summary>
    internal static int Cut(double number) => number is > int.MinValue and <= int.MaxValue ? (int)number : int.MinValue;

    /// <summary>The value of that name, exactly as written, or of that number. A text that names none is reported and gives 0.</summary>
    internal static T EnumOf<T>(string text)
        where T : struct, Enum
    {
        if (Enum.TryParse<T>(text, out var value))
            return value;
        MyDebug.LogErrorSp($"Error when trying to parse enum value from string [{text}] with enum type [{typeof(T).Name}]");
        return default;
    }

    /// <summary>What tables write for yes: x, true, t or 1.</summary>
    public static bool Bool(object? obj) => Json.TextOf(obj)?.ToLowerInvariant() is "x" or "true" or "t" or "1";

    /// <summary>True for digits and nothing else.</summary>
    public static bool IsNumeric(string? str) => !str.IsNullOrEmpty() && str.All(char.IsAsciiDigit);

    public static string ToThousandthString(this int value) => NumberText.Grouped(value);

    public static string ToThousandthString(this long value) => NumberText.Grouped(value);

    public static string StringDelChar(string source, params char[] delChars) => string.Concat(source.Where(c => !delChars.Contains(c)));

    /// <summary>The index of the first listed string that occurs in the source, other than at its very beginning.</summary>
    public static int StringIndexOf(string source, params string[] inStrs) =>
        Array.FindIndex(inStrs, text => source.IndexOf(text, StringComparison.Ordinal) > 0);

    /// <summary>A file's extension without its point.</summary>
    public static string FileFixName(FileInfo file) => file.FullName[(file.FullName.LastIndexOf('.') + 1)..];

    public static string CalculateMD5Hash(string input) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(input)));

    /// <summary>Random lower-case letters and digits, letters a little more often.</summary>
    public static string GetCharacterRandomCode(int len)
    {
        var percent = new RangeI(0, 100);
        var code = new char[len];
        for (int i = 0; i < len; i++)
        {
            bool isDigit = percent.Random() % 2 == 1;
            int value = percent.Random();
            code[i] = isDigit ? (char)('0' + value % 10) : (char)('a' + value % 26);
        }
        return new string(code);
    }

    public static long ToUnixTimeMilliseconds(DateTime time) => new DateTimeOffset(time).ToUnixTimeMilliseconds();

    /// <summary>A text of milliseconds since 1970 as a date; the server's time when it is none.</summary>
    public static DateTime ConvertUtcToDateTime(string? utcTime)
    {
        if (!long.TryParse(utcTime, NumberStyles.Integer, CultureInfo.InvariantCulture, out long milliseconds))
        {
            MyDebug.LogErrorSp("[ConvertUtcToDateTime] error!" + utcTime);
            return TimeUtils.UtcNow;
        }
        try
        {
            return DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).UtcDateTime;
        }
        catch (ArgumentOutOfRangeException e)
        {
            MyDebug.LogErrorSp($"Exception Thrown{e.GetType().Name}{e.Message}");
            return TimeUtils.UtcNow;
        }
    }

    private static string? TextOf(object? obj, string complaint)
    {
        try
        {
            return Json.TextOf(obj);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $"{complaint}\n\n   {obj?.GetType().Name}");
            return null;
        }
    }
}
