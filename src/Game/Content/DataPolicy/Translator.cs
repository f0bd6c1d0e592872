using System.Globalization;
using System.Text.Json;

namespace Zuvivi.Content;

/// <summary>The texts of a consent and privacy dialog in one language. They are independent of the game's terms, and the game shows none of them.</summary>
public partial class Translator(Dictionary<string, string> phraseMap)
{
    protected const string TermsLink = "tosLink";
    protected const string PrivacyLink = "privacyPolicyLink";
    protected const string AdsLink = "legalAds";

    public static Translator Instance => My.Current ??= new EN();

    public virtual SupportedLanguage Language => SupportedLanguage.EN;

    public virtual bool NeedsCustomFont => false;

    private static State My => Session.Of<State>();

    public static void SwitchTranslation(SupportedLanguage language)
    {
        if (My.Current?.Language != language)
            My.Current = SupportedLanguagePrototype.CreateTranslator(language);
    }

    public static void SwitchTranslationViaSystemLanguageString(string systemLanguage)
    {
        if (SupportedLanguagePrototype.OfSystemLanguage(systemLanguage) is { } language)
            SwitchTranslation(language);
    }

    /// <summary>An unknown key comes back in braces.</summary>
    public string GetPhrase(string phraseKey, params object[] parameters)
    {
        if (phraseMap.TryGetValue(phraseKey, out string? text))
            return parameters.Length == 0 ? text : string.Format(CultureInfo.InvariantCulture, text, parameters);
        return parameters.Length == 0 ? $"{{{phraseKey}}}" : $"{{{phraseKey} with ARGS  {string.Join(", ", parameters)}}}";
    }

    /// <summary>Replaces this translator's phrases by those of a document, whose language becomes the current one.</summary>
    /// <exception cref="JsonException">The document isn't of that form; nothing has changed.</exception>
    public void SetTranslationsFromJSON(string jsonText)
    {
        if (Json.Read<Document>(jsonText)?.languageText is not { } texts || texts.GetValueOrDefault("language") is not { } language)
            throw new JsonException("The document has no languageText with a language.");
        if (SupportedLanguagePrototype.OfSystemLanguage(language) != Language)
            SwitchTranslationViaSystemLanguageString(language);
        foreach (var (key, text) in texts)
            if (text is not null && phraseMap.ContainsKey(key))
                phraseMap[key] = text;
    }

    protected static string Body(string text) => $"<color=#91959D>{text}</color>";

    protected static string Link(string id, string text) => $"<link=\"{id}\"><b><color=#1078FC>{text}</color></b></link>";

    private sealed record Document(Dictionary<string, string?>? languageText);

    private sealed class State
    {
        public Translator? Current;
    }
}
