using System.Reflection;
using System.Text.RegularExpressions;

namespace Zuvivi.Tools.Contents;

internal sealed partial class ContentCheck
{
    private void CheckTexts()
    {
        var english = content.Texts["en"];
        foreach (string term in TermsOfCode().Where(term => !english.Terms.ContainsKey(term)))
            faults.AddUnmade(english.Folder, 1, $"the game shows {term}, but it has no text");
        foreach (var language in Language.All.Where(language => !content.Texts.ContainsKey(language.Code)))
            faults.AddUnmade(Path.Combine(content.Folder, "texts", language.Code), 1, $"there are no texts in {language.Name}");
        foreach (var (code, texts) in content.Texts.Where(language => language.Value != english))
        {
            foreach (var (term, (text, file, _)) in english.Terms)
            {
                if (!texts.Terms.TryGetValue(term, out var other))
                    faults.Untranslated.Add((code, Path.GetFileName(file), term));
                else if (Marks(text) != Marks(other.Text))
                    faults.Add(other.File, other.Line, 1, $"{term} must hold the same marks as in English: {Marks(text)}");
            }
            foreach (var (term, (_, file, line)) in texts.Terms.Where(entry => !english.Terms.ContainsKey(entry.Key)))
                faults.Add(file, line, 1, $"{term} has no English text");
        }
    }

    private static string Marks(string text) =>
        string.Join(' ', MarkPattern().Matches(text).Select(mark => mark.Value).Distinct().Order(StringComparer.Ordinal));

    /// <summary>The terms of all accessors and constants, also those that no code uses yet.</summary>
    private HashSet<string> TermsOfCode()
    {
        var terms = new HashSet<string>(StringComparer.Ordinal);
        // A session without any texts shows the terms themselves.
        using var session = new Session();
        using (session.Enter())
        {
            Localization.Forget();
            foreach (var accessor in typeof(LocalizedText).GetProperties().Concat(typeof(LanguageConsts.Direct).GetProperties()))
                terms.Add((string)accessor.GetValue(null)!);
        }
        foreach (var constant in typeof(LanguageConsts).GetFields(BindingFlags.Public | BindingFlags.Static))
            terms.Add((string)constant.GetRawConstantValue()!);
        return terms;
    }

    [GeneratedRegex("""\{[^{} ]+\}""")]
    private static partial Regex MarkPattern();
}
