/*
 * Checks texts whose form depends on LanguageManager.CurrentLanguageCode, which each test sets
 * before it asks for a text. Elf names and composed phrases are compared letter by letter,
 * including the no-break spaces of French.
 */
namespace Zuvivi.Tests.Content;

public sealed class PhraseTests : GameTest
{
    [TestCase("Pino", "ピノ")]
    [TestCase("Пино", "ピノ")]
    [TestCase("ピノ", "ピノ")]
    [TestCase("\"Pino\"", "「Pino」")]
    [TestCase("„Pino“", "„Pino“")]
    [TestCase("", "")]
    public void ElvesThatNobodyNamedFollowTheLanguage(string saved, string shown)
    {
        LanguageManager.CurrentLanguageCode = "ja";
        Assert.That(ElfNames.Shown(saved), Is.EqualTo(shown));
    }

    [Test]
    public void TextsPutTogetherHaveThePunctuationOfTheLanguage()
    {
        // The "{1}" in the name must come out unchanged, which shows that a name isn't taken as a
        // format with places to fill.
        Assert.That(Phrases("en"), Is.EqualTo("\"Bo {1}\" Power: 3 +Egg! a, b, c"));
        Assert.That(Phrases("fr"), Is.EqualTo("«\u00a0Bo {1}\u00a0» Power\u00a0: 3 +Egg\u00a0! a, b, c"));
        Assert.That(Phrases("ja"), Is.EqualTo("「Bo {1}」 Power：3 +Egg！ a、b、c"));
        Assert.That(LocalizedText.WithOwnQuotes("„Bo“"), Is.EqualTo("„Bo“"), "as the player typed it");

        static string Phrases(string language)
        {
            LanguageManager.CurrentLanguageCode = language;
            return $"{LocalizedText.WithOwnQuotes("\"Bo {1}\"")} {LocalizedText.Valued("Power", 3)} {LocalizedText.Gained("Egg")} {LocalizedText.Listed(["a", "b", "c"])}";
        }
    }
}
