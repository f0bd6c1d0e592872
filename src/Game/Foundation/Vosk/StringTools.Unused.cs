namespace Zuvivi.Vosk;

// The game itself doesn't call these.
public static partial class StringTools
{
    /// <summary>True for letters, digits and underscores, at least one.</summary>
    public static bool IsStringOnlyContainEnglishNumber(string content) =>
        content.Length > 0 && content.All(c => c == '_' || char.IsAsciiLetterOrDigit(c));
}
