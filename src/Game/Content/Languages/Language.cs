namespace Zuvivi.Content;

/// <summary>A language of the game's texts.</summary>
/// <param name="Name">Its English name, under which the player's choice is remembered.</param>
/// <param name="Code">Its code, also the ending of its file of texts.</param>
public sealed record Language(string Name, string Code)
{
    /// <summary>The language without its region: Portuguese for Portuguese (Brazil).</summary>
    public string Family => Name.Split(" (")[0];

    /// <summary>All languages, in the order of the texts' columns.</summary>
    public static IReadOnlyList<Language> All { get; } =
    [
        new("English", "en"),
        new("Spanish", "es"),
        new("German", "de"),
        new("Dutch", "nl"),
        new("French", "fr"),
        new("Italian", "it"),
        new("Portuguese (Brazil)", "pt-BR"),
        new("Russian", "ru"),
        new("Turkish", "tr"),
        new("Chinese (Simplified)", "zh-CN"),
        new("Chinese (Traditional)", "zh-TW"),
        new("Japanese", "ja"),
        new("Korean", "ko"),
    ];

    public static Language? OfCode(string? code) => All.FirstOrDefault(language => language.Code == code);

    /// <summary>The best match for a system language; null when there is none.</summary>
    public static Language? Closest(string code)
    {
        string[] parts = code.Replace('_', '-').Split('-');
        if (parts[0] == "zh" && parts.Intersect(["TW", "HK", "MO", "Hant"]).Any())
            return OfCode("zh-TW");
        return OfCode(code) ?? All.FirstOrDefault(language => language.Code.Split('-')[0] == parts[0]);
    }
}
