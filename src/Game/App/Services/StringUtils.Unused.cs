/*
 * Tests whether a text consists only of ASCII letters, digits or underscores; all three public
 * checks go through IsAll, which answers false for null and empty text.
 */
namespace Zuvivi.App;

// The game itself doesn't call these.
public static partial class StringUtils
{
    public static bool IsAlpha(string? text) => IsAll(text, char.IsAsciiLetter);

    public static bool IsAlphaNumeric(string? text) => IsAll(text, char.IsAsciiLetterOrDigit);

    public static bool IsAlphaNumericWithUnderscore(string? text) =>
        IsAll(text, letter => letter == '_' || char.IsAsciiLetterOrDigit(letter));

    private static bool IsAll(string? text, Predicate<char> test) => !text.IsNullOrEmpty() && text.All(letter => test(letter));
}
