namespace Zuvivi.Content;

/// <summary>The game's texts in the player's language, by term.</summary>
public static partial class LocalizedText
{
    /// <summary>The text of a term; the term itself when there is none.</summary>
    public static string Get(string term) => Localization.Translate(term) ?? term;

    /// <summary>Two parts of a sentence, with a space between them where the language has one.</summary>
    public static string Join(string first, string second) =>
        Localization.CurrentCode is "ja" or "zh-CN" or "zh-TW" ? first + second : $"{first} {second}";
}
