namespace Zuvivi.Engine;

/// <summary>Where a line of text may end, in all languages of the game.</summary>
internal static class LineBreaks
{
    private const string NeverFirst =
        "!),.:;?]}%°’”»›…‥、。，．：；！？）］｝」』】〕〉》〗〙〟％‰℃・ー～々ゝゞヽヾ"
        + "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ";

    private const string NeverLast = "([{‘“«‹¿¡（［｛「『【〔〈《〖〘〝￥＄＃#$£¥€";

    /// <summary>True when a new line may begin with the letter at that place.</summary>
    public static bool MayBreakBefore(ReadOnlySpan<char> text, int place)
    {
        if (place <= 0 || place >= text.Length)
            return false;
        char before = text[place - 1], after = text[place];
        if (IsSpace(after) || char.IsLowSurrogate(after) || IsGlue(before) || IsGlue(after) || IsAttached(after))
            return false;
        if (IsSpace(before))
            return true;
        if (NeverFirst.Contains(after) || NeverLast.Contains(before))
            return false;
        if (IsKatakana(before) && IsKatakana(after))
            return false;
        if (IsIdeograph(before) || IsIdeograph(after))
            return true;
        return before is '-' or '–' or '—' && char.IsLetter(after) && place > 1 && char.IsLetter(text[place - 2]);
    }

    /// <summary>A blank that vanishes at the end of a line.</summary>
    public static bool IsSpace(char letter) => letter is ' ' or '\t' or '\n' or '\u200B' or '\u3000';

    /// <summary>A mark that changes the letter before it and never stands alone.</summary>
    public static bool IsAttached(char letter) =>
        letter is '\u200D' or >= '\uFE00' and <= '\uFE0F'
        || letter >= '\u0300' && char.GetUnicodeCategory(letter) is System.Globalization.UnicodeCategory.NonSpacingMark
            or System.Globalization.UnicodeCategory.EnclosingMark;

    /// <summary>Chinese and Japanese letters, between which a line may end. Korean words stay whole.</summary>
    public static bool IsIdeograph(char letter) =>
        letter is >= '\u2E80' and <= '\u312F' or >= '\u31A0' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF'
            or >= '\uFF00' and <= '\uFFEF' or >= '\uD840' and <= '\uD888';

    // Borrowed words: a reader stumbles when one is split over two lines.
    private static bool IsKatakana(char letter) => letter is >= '\u30A1' and <= '\u30FA' or '\u30FC';

    private static bool IsGlue(char letter) => letter is '\u00A0' or '\u202F' or '\u2060' or '\uFEFF';
}
