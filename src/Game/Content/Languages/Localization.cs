namespace Zuvivi.Content;

/// <summary>The texts by term in all languages, and which language is on.</summary>
public static class Localization
{
    private const string ChoiceKey = "language";

    private static State My => Session.Of<State>();

    /// <summary>The code of the language that is on. Setting it is the player's choice and is remembered.</summary>
    public static string CurrentCode
    {
        get => My.Code;
        set => SetLanguageAndCode(Language.OfCode(value)?.Name ?? value, value, remember: true);
    }

    /// <summary>The code that the command line names. The game starts in it whatever the player once chose.</summary>
    public static string? StartCode
    {
        get => My.StartCode;
        set => My.StartCode = value;
    }

    /// <summary>The name of the language that the player once chose; empty when never.</summary>
    public static string RememberedChoice => Preferences.GetText(ChoiceKey);

    /// <summary>The English name of the language that the computer speaks.</summary>
    public static string SystemLanguage => Language.Closest(Application.Language)?.Name ?? "";

    /// <summary>Languages that have texts and letters to show them.</summary>
    public static IEnumerable<Language> Offered => Language.All.Where(language => HasTexts(language.Code) && Fonts.CanShow(language.Code));

    /// <summary>Forgets the texts read so far, so that newly arrived ones count.</summary>
    public static void UpdateSources() => My.Texts.Clear();

    /// <summary>Shows terms instead of texts, whatever texts there are: for tools that ask which terms there are.</summary>
    internal static void Forget()
    {
        foreach (var language in Language.All)
            My.Texts[language.Code] = [];
    }

    public static void SetLanguageAndCode(string name, string code, bool remember)
    {
        My.Code = code;
        Fonts.Language = code;
        if (!remember)
            return;
        Preferences.SetText(ChoiceKey, name);
        Preferences.Save();
    }

    /// <summary>The language of that name; any region of it will do.</summary>
    public static Language? Find(string name) =>
        Offered.FirstOrDefault(language => language.Name == name)
        ?? Offered.FirstOrDefault(language => language.Family == name.Split(" (")[0]);

    /// <summary>The text in the current language, else in English; null for an unknown term.</summary>
    public static string? Translate([Names(ContentKind.Term)] string term) => Texts(CurrentCode).GetValueOrDefault(term) ?? English(term);

    /// <summary>For data that holds either a term or the text itself, as mails do.</summary>
    public static string TranslateIfTerm(string text) =>
        Texts(CurrentCode).GetValueOrDefault(text) ?? Texts("en").GetValueOrDefault(text) ?? text;

    /// <summary>The English text; null for an unknown term.</summary>
    public static string? English([Names(ContentKind.Term)] string term) => Texts("en").GetValueOrDefault(term);

    /// <summary>What the terms that begin so say in all languages but the one that is on. Read anew each time, so keep what is needed.</summary>
    public static IEnumerable<(string Term, string Text)> Elsewhere(string beginning) =>
        from language in Language.All
        where language.Code != CurrentCode
        let file = ContentFiles.Find("Texts_" + language.Code)
        where file is not null
        from line in TextTable.Lines(file.Text)
        where line.Term.StartsWith(beginning, StringComparison.Ordinal)
        select (line.Term, line.Text);

    // Without parsing them: the tables of all languages would stay in memory.
    private static bool HasTexts(string code) => ContentFiles.Find("Texts_" + code) is { Bytes.Length: > 0 };

    private static Dictionary<string, string> Texts(string code)
    {
        if (!My.Texts.TryGetValue(code, out var texts))
            My.Texts[code] = texts = ContentFiles.Find("Texts_" + code) is { } file ? TextTable.Read(file.Text) : [];
        return texts;
    }

    private sealed class State
    {
        public readonly Dictionary<string, Dictionary<string, string>> Texts = [];
        public string Code = "en";
        public string? StartCode;
    }
}
