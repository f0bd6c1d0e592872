/*
 * Checks how the shared Translator picks a language from a system language name and how it takes
 * phrases from JSON. Both tests go through Translator.Instance, so a switch or a document loaded
 * by one call decides what the next GetPhrase returns.
 */
using System.Text.Json;

namespace Zuvivi.Tests.Content;

public sealed class DataPolicyTests : GameTest
{
    [TestCase("ChineseSimplified", SupportedLanguage.CH)]
    [TestCase("Portuguese", SupportedLanguage.EN)]
    [TestCase("Elvish", SupportedLanguage.DE)]
    public void TheSystemLanguageChoosesTheTranslator(string name, SupportedLanguage expected)
    {
        // German is set first, so the Elvish case shows that an unknown name leaves the language
        // alone, while Portuguese moves it to English.
        Translator.SwitchTranslation(SupportedLanguage.DE);
        Translator.SwitchTranslationViaSystemLanguageString(name);
        Assert.That(Translator.Instance.Language, Is.EqualTo(expected));
        Assert.That(
            Translator.Instance.GetPhrase(Phrase.Notice_BodyForExistingPlayers, "Camp", "Maker"),
            Does.Contain("Maker").And.Contain("tosLink")
        );
    }

    [Test]
    public void ADocumentReplacesKnownPhrasesOnly()
    {
        var texts = Translator.Instance;
        texts.SetTranslationsFromJSON("""{"languageText":{"language":"English","Consent_Ok":"Fine","K":"x"}}""");
        // A document without a language throws, and Consent_Ok still reads "Fine" afterwards.
        Assert.Catch<JsonException>(() => texts.SetTranslationsFromJSON("""{"languageText":{"Consent_Ok":"No"}}"""));
        Assert.That(
            (texts.GetPhrase(Phrase.Consent_Ok), texts.GetPhrase("K"), texts.GetPhrase("K", 1, 2)),
            Is.EqualTo(("Fine", "{K}", "{K with ARGS  1, 2}"))
        );
    }
}
