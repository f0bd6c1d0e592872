namespace Zuvivi.Content;

// Members of the agreed interface that the game itself doesn't use.
public partial class Translator
{
    /// <param name="systemLanguage">A system-language number.</param>
    public static void SwitchTranslationViaSystemLanguage(int systemLanguage) =>
        SwitchTranslation(Enum.IsDefined((SupportedLanguage)systemLanguage) ? (SupportedLanguage)systemLanguage : SupportedLanguage.EN);
}
