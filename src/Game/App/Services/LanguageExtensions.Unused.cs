namespace Zuvivi.App;

// The game itself doesn't call these.
public static partial class LanguageExtensions
{
    /// <summary>By the English name of the system's language.</summary>
    public static Language ToLanguage(string systemLanguage) =>
        systemLanguage switch
        {
            "German" => Language.DE,
            "Portuguese" => Language.PT_BR,
            "Spanish" => Language.ES,
            "French" => Language.FR,
            "Italian" => Language.IT,
            "Russian" => Language.RU,
            "Turkish" => Language.TR,
            _ => Language.EN,
        };
}
