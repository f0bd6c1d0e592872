namespace Zuvivi.Content;

/// <summary>Which language the game starts in, which ones the player can choose, and English texts for keys.</summary>
public static partial class LanguageManager
{
    /// <summary>What the selector shows while nothing is chosen.</summary>
    public const string k_defaultLanguageShownInDropdown = "...";

    /// <summary>Names as the selector shows them, in its order, with their codes.</summary>
    public static IReadOnlyList<KeyValuePair<string, string>> LocalizedLanguageNameToCode { get; } =
    [
        new("English", "en"),
        new("Español", "es"),
        new("Deutsch", "de"),
        new("Nederlands", "nl"),
        new("Français", "fr"),
        new("Italiano", "it"),
        new("Português", "pt-BR"),
        new("Русский", "ru"),
        new("Türkçe", "tr"),
        new("中文", "zh-CN"),
        new("繁體中文", "zh-TW"),
        new("日本語", "ja"),
        new("한국어", "ko"),
    ];

    /// <summary>The language that is on; setting it remembers the choice.</summary>
    public static string CurrentLanguageCode
    {
        get => Localization.CurrentCode;
        set => Localization.CurrentCode = value;
    }

    public static bool CurrentLanguageIsEnglish => CurrentLanguageCode == "en";

    public static bool CurrentLanguageIsJapanese => CurrentLanguageCode == "ja";

    public static string GetCurrentLanguageName()
    {
        if (TryGetLanguageFullName_ByCode(CurrentLanguageCode, out string name))
            return name;
        MyDebug.LogErrorSp(
            "Could not find current language in LocalizedLanguageNameToCode dictionary for language code: " + CurrentLanguageCode
        );
        return CurrentLanguageCode;
    }

    public static bool TryGetLanguageFullName_ByCode(string? code, out string name)
    {
        name = LocalizedLanguageNameToCode.FirstOrDefault(entry => entry.Value == code).Key ?? "";
        return name.Length > 0;
    }

    /// <summary>Reads the texts and chooses the language to start in.</summary>
    public static void Initialize()
    {
        Localization.UpdateSources();
        if (!TryStartLanguage())
            Localization.SetLanguageAndCode("English", "en", remember: true);
    }

    /// <summary>Switches to the language to start in, if the texts at hand have it.</summary>
    public static bool TryStartLanguage()
    {
        if (Localization.StartCode is { } code)
            Localization.SetLanguageAndCode(code, code, remember: false);
        else if (Localization.RememberedChoice is { Length: > 0 } choice && Localization.Find(choice) is { } chosen)
            Localization.SetLanguageAndCode(chosen.Name, chosen.Code, remember: false);
        else if (Localization.Find(Localization.SystemLanguage) is { } closest)
            Localization.SetLanguageAndCode(closest.Name, closest.Code, remember: false);
        else
            return false;
        return true;
    }

    /// <summary>Switches to the language that the player tapped in the selector.</summary>
    public static void PlayerSelectedNewLanguage(string displayName)
    {
        if (displayName == k_defaultLanguageShownInDropdown)
            return;
        string name = displayName.Replace("\r", "", StringComparison.Ordinal);
        string? code = LocalizedLanguageNameToCode.FirstOrDefault(entry => entry.Key == name).Value;
        if (code is null)
            MyDebug.LogErrorSp(
                $"Player was able to choose language: {name} but it isn't in the LocalizedLanguageNameToCode dictionary in LanguageManager."
            );
        else if (code != CurrentLanguageCode)
            CurrentLanguageCode = code;
    }

    /// <summary>A term's English text whatever the language; the key itself when it is no term.</summary>
    public static string GetEnglish(string? key) => string.IsNullOrEmpty(key) ? "" : Localization.English(key) ?? key;
}
