namespace Zuvivi.Engine;

/// <summary>How well a line may end at a place.</summary>
internal enum LineBreak
{
    None,

    /// <summary>Within a word: only where it is longer than the line.</summary>
    Poor,

    /// <summary>Within a phrase: only where the line would be much too short otherwise.</summary>
    Loose,

    Good,
}

/// <summary>
/// Where a line of text may end, in all languages of the game. Japanese and Korean lines end between phrases: particles, endings and
/// short last words stay with what stands before them.
/// </summary>
internal static class LineBreaks
{
    private const string NeverFirst =
        "!),.:;?]}%°’”»›…‥、。，．：；！？）］｝」』】〕〉》〗〙〟％‰℃・ー～々ゝゞヽヾ"
        + "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ";

    private const string NeverLast = "([{‘“«‹¿¡（［｛「『【〔〈《〖〘〝￥＄＃#$£¥€～";

    // Particles that end a phrase before a word in hiragana, if they follow another kind of letter, and what such a word doesn't begin with:
    // a second particle or the rest of a verb.
    private const string Particles = "はがにでものとへや";
    private const string NoBeginning = "はがのをにへとでもやよすしさせうっんだならりるれろき";

    // Verbs that follow another one in its form with て, by their first letter.
    private const string SecondVerbs = "いくしみおあも";

    // Between two ideographs they make one verb of them.
    private const string JoinsVerbs = "けりきみちえれげしびぎせめ";

    // Korean words that only make sense behind a verb.
    private const string Dependent = "수것때뿐줄않있없싶줘봐";

    // Longer ones, whose first letter also begins other words.
    private static readonly string[] dependentWords = ["보세요", "주세요", "게 ", "걸 "];

    /// <summary>How well a new line may begin with the letter at that place.</summary>
    public static LineBreak Before(ReadOnlySpan<char> text, int place, bool isJapanese)
    {
        if (!MayBreakBefore(text, place))
            return LineBreak.None;
        char before = text[place - 1];
        char after = text[place];
        if (IsHangul(after))
            return IsSpace(before) && (IsDependent(text, place) || LeansForward(text, place)) ? LineBreak.Loose : LineBreak.Good;
        if (IsSpace(before) || !IsIdeograph(before) && !IsIdeograph(after))
            return LineBreak.Good;
        int left = NeverLast.Contains(after) ? 3 : LettersLeft(text, place, 3);
        if (left < 2)
            return LineBreak.None;
        if (!isJapanese)
            return LineBreak.Good;
        if (EndsPhrase(text, place))
            return left < 3 ? LineBreak.Loose : LineBreak.Good;
        if (!IsHiragana(after))
            return LineBreak.Loose;
        if (left < 3 || before == 'っ' || after == 'ん' || before == 'か' && after == 'ら' || IsInNickname(text, place))
            return LineBreak.None;
        if (!IsHiragana(before))
            return place > 1 && char.IsDigit(text[place - 2]) && !NoBeginning.Contains(after) ? LineBreak.Loose : LineBreak.None;
        return before == 'て' && SecondVerbs.Contains(after) ? LineBreak.Loose : LineBreak.Poor;
    }

    public static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u3096';

    /// <summary>True when a new line may begin with the letter at that place.</summary>
    private static bool MayBreakBefore(ReadOnlySpan<char> text, int place)
    {
        if (place <= 0 || place >= text.Length)
            return false;
        char before = text[place - 1];
        char after = text[place];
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
        || letter >= '\u0300'
            && char.GetUnicodeCategory(letter)
                is System.Globalization.UnicodeCategory.NonSpacingMark
                    or System.Globalization.UnicodeCategory.EnclosingMark;

    /// <summary>Chinese and Japanese letters, between which a line may end. Korean words stay whole.</summary>
    public static bool IsIdeograph(char letter) =>
        letter
            is >= '\u2E80'
                and <= '\u312F'
                or >= '\u31A0'
                and <= '\u9FFF'
                or >= '\uF900'
                and <= '\uFAFF'
                or >= '\uFF00'
                and <= '\uFFEF'
                or >= '\uD840'
                and <= '\uD888';

    // A phrase begins with a word and ends with hiragana: the word's ending and its particles.
    private static bool EndsPhrase(ReadOnlySpan<char> text, int place)
    {
        char before = text[place - 1];
        char after = text[place];
        if (before == 'を')
            return true;
        if (!IsHiragana(before))
            return NeverFirst.Contains(before) && !char.IsLetter(before);
        // Two letters behind a mark belong to what follows.
        if (place < 3 || !char.IsLetterOrDigit(text[place - 3]) && IsHiragana(text[place - 2]))
            return false;
        if ((after == 'お' || after == 'ご' && before != 'か') && place + 1 < text.Length && IsKanji(text[place + 1]))
            return true;
        if (!IsHiragana(after))
            return !(IsKanji(after) && (before is 'お' or 'ご' || JoinsVerbs.Contains(before) && IsKanji(text[place - 2])));
        if (text[place - 2] is var noun && (IsHiragana(noun) || !char.IsLetterOrDigit(noun) && !"」』）}".Contains(noun)))
            return false;
        return Particles.Contains(before) && (!NoBeginning.Contains(after) || after == 'の' && before is 'に' or 'は');
    }

    // The last word of a text, if it is short, and one that leans on the word before.
    private static bool IsDependent(ReadOnlySpan<char> text, int place)
    {
        int end = place;
        while (end < text.Length && !IsSpace(text[end]))
            end++;
        bool isLast = end == text.Length || text[end] == '\n';
        if (isLast && LettersLeft(text, place, 3) < 3)
            return true;
        foreach (string word in dependentWords)
            if (text[place..].StartsWith(word, StringComparison.Ordinal))
                return true;
        return end - place < 6 && Dependent.Contains(text[place]);
    }

    // A word of one syllable, such as 이 or 더, belongs to the next one.
    private static bool LeansForward(ReadOnlySpan<char> text, int place) =>
        place > 1 && IsHangul(text[place - 2]) && (place == 2 || IsSpace(text[place - 3]));

    // Nicknames end with っこ, and the letters just before that belong to them.
    private static bool IsInNickname(ReadOnlySpan<char> text, int place)
    {
        int end = text[place..].IndexOf("っこ", StringComparison.Ordinal);
        return (end == 1 || end == 2 && text[place - 1] != 'ん') && IsHiragana(text[place + end - 1]);
    }

    // How many letters follow up to the next mark or blank. It counts no further than it must.
    private static int LettersLeft(ReadOnlySpan<char> text, int place, int most)
    {
        int count = 0;
        while (count < most && place + count < text.Length && (text[place + count] == '～' || char.IsLetterOrDigit(text[place + count])))
            count++;
        return count;
    }

    private static bool IsHangul(char letter) => letter is >= '\uAC00' and <= '\uD7A3';

    private static bool IsKanji(char letter) => letter is >= '\u3400' and <= '\u9FFF' or '々';

    // Borrowed words: a reader stumbles when one is split over two lines.
    private static bool IsKatakana(char letter) => letter is >= '\u30A1' and <= '\u30FA' or '\u30FC';

    private static bool IsGlue(char letter) => letter is '\u00A0' or '\u202F' or '\u2060' or '\uFEFF';
}
