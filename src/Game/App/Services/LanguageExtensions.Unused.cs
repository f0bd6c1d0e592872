namespace Zuvivi.App;

/// <summary>The framework's own list of languages, with their names.</summary>
public static class LanguageExtensions
{
    public enum Language
    {
        NONE = 0,
        DE = 1,
        EN = 2,
        ES = 3,
        FR = 4,
        IT = 5,
        PT_BR = 6,
        RU = 7,
        TR = 8,
    }

    public static string GetName(this Language language) =>
        language switch
        {
            Language.DE => "Deutsch",
            Language.ES => "Español",
            Language.FR => "Français",
            Language.IT => "Italiano",
            Language.PT_BR => "Português (BR)",
            Language.RU => "русский язык",
            Language.TR => "Türkçe",
            _ => "English",
        };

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
