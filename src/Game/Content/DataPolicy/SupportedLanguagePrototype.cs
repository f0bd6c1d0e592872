/*
 * Links each supported language to its system name and to a function that creates its translator.
 * Translator calls OfSystemLanguage to turn a name into a language, then CreateTranslator to get
 * its texts. A new language needs an enum value, a Translator subclass and a row in the table.
 */
namespace Zuvivi.Content;

/// <summary>Makes the translators of the data-policy texts.</summary>
public static partial class SupportedLanguagePrototype
{
    /// <summary>
    /// Functions rather than instances, so each switch gets a translator with an unmodified map.
    /// </summary>
    private static readonly (SupportedLanguage Language, string SystemName, Func<Translator> Create)[] languages =
    [
        (SupportedLanguage.EN, "English", static () => new EN()),
        (SupportedLanguage.DE, "German", static () => new DE()),
        (SupportedLanguage.ES, "Spanish", static () => new ES()),
        (SupportedLanguage.FR, "French", static () => new FR()),
        (SupportedLanguage.IT, "Italian", static () => new IT()),
        (SupportedLanguage.CH, "ChineseSimplified", static () => new CH()),
        (SupportedLanguage.JP, "Japanese", static () => new JP()),
        (SupportedLanguage.KR, "Korean", static () => new KR()),
        (SupportedLanguage.RU, "Russian", static () => new RU()),
    ];

    /// <summary>
    /// For a value without a row, Find returns a default tuple whose Create is null, so the result
    /// is null and Translator.Instance falls back to English.
    /// </summary>
    public static Translator? CreateTranslator(SupportedLanguage language) =>
        Array.Find(languages, entry => entry.Language == language).Create?.Invoke();

    /// <summary>English for a language without texts; null for a name that is no language's.</summary>
    internal static SupportedLanguage? OfSystemLanguage(string name)
    {
        // A missing row is a default tuple, not null, so Create shows whether one was found.
        if (Array.Find(languages, entry => entry.SystemName == name) is { Create: not null } supported)
            return supported.Language;
        // Compares whole, case-sensitive words: "Polish" gives EN, "polish" gives null.
        return OtherSystemLanguages.Split(' ').Contains(name) ? SupportedLanguage.EN : null;
    }

    /// <summary>
    /// Keep the space at each seam: without it two names would merge and neither would be found.
    /// </summary>
    private const string OtherSystemLanguages =
        "Afrikaans Arabic Basque Belarusian Bulgarian Catalan Chinese ChineseTraditional Czech Danish Dutch Estonian Faroese "
        + "Finnish Greek Hebrew Hindi Hungarian Icelandic Indonesian Latvian Lithuanian Norwegian Polish Portuguese Romanian Slovak Slovenian Swedish Thai Turkish "
        + "Ukrainian Vietnamese Unknown";
}
