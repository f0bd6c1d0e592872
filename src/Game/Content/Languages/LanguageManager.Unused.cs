namespace Zuvivi.Content;

// The game itself doesn't call these.
public static partial class LanguageManager
{
    /// <summary>Languages whose letters the distance-field text component has.</summary>
    public static IReadOnlyList<string> LanguageCodesThatSupportSdfText { get; } = ["en", "de", "fr", "es", "it", "pt-BR", "zh-CN"];

    public static bool CurrentLanguageSupportsSdfText() => LanguageSupportsSdfText(CurrentLanguageCode);

    public static bool LanguageSupportsSdfText(string code) => LanguageCodesThatSupportSdfText.Contains(code);

    /// <summary>The place of a language among the texts' columns, -1 for an unknown one.</summary>
    public static int GetLanguageIndex(string languageName) =>
        Language
            .All.Select((language, index) => (language, index))
            .FirstOrDefault(entry => entry.language.Name == languageName, (null!, -1))
            .Item2;
}
