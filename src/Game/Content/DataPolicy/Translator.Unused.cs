namespace Zuvivi.Content;

// The game itself doesn't call these.
public partial class Translator
{
    /// <param name="systemLanguage">A system-language number.</param>
    public static void SwitchTranslationViaSystemLanguage(int systemLanguage) =>
        SwitchTranslation(Enum.IsDefined((SupportedLanguage)systemLanguage) ? (SupportedLanguage)systemLanguage : SupportedLanguage.EN);
}
