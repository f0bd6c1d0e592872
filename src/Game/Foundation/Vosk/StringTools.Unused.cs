namespace Zuvivi.Vosk;

// Members of the agreed interface that the game itself doesn't use.
public static partial class StringTools
{
    /// <summary>True for letters, digits and underscores, at least one.</summary>
    public static bool IsStringOnlyContainEnglishNumber(string content) =>
        content.Length > 0 && content.All(c => c == '_' || char.IsAsciiLetterOrDigit(c));
}
