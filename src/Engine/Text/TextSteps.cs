/*
 * Finds the places in a string where a caret may stand, by grapheme or by word, as UTF-16 indexes.
 */
using System.Globalization;

namespace Zuvivi.Engine;

/// <summary>Caret movement by grapheme: a letter and its combining marks stay together.</summary>
internal static class TextSteps
{
    public static int After(string text, int place) =>
        place >= text.Length ? text.Length : place + StringInfo.GetNextTextElementLength(text.AsSpan(place));

    public static int Before(string text, int place)
    {
        // Graphemes are only measured forwards, so this walks from the start. From inside a letter
        // it returns that letter's beginning.
        int at = 0;
        while (After(text, at) < place)
            at = After(text, at);
        return at;
    }

    /// <summary>The last place up to a limit that cuts no letter.</summary>
    public static int Floor(string text, int limit)
    {
        int at = 0;
        while (at < text.Length && After(text, at) <= limit)
            at = After(text, at);
        return at;
    }

    /// <summary>
    /// Stops behind a word: in "ab  cd", 0 leads to 2, and 2 to 6.
    /// </summary>
    public static int WordAfter(string text, int place)
    {
        while (place < text.Length && char.IsWhiteSpace(text[place]))
            place++;
        while (place < text.Length && !char.IsWhiteSpace(text[place]))
            place++;
        return place;
    }

    /// <summary>
    /// Stops at a word's first character: in "ab  cd", 6 leads to 4, and 4 to 0.
    /// </summary>
    public static int WordBefore(string text, int place)
    {
        while (place > 0 && char.IsWhiteSpace(text[place - 1]))
            place--;
        while (place > 0 && !char.IsWhiteSpace(text[place - 1]))
            place--;
        return place;
    }
}
