namespace Zuvivi.Content;

// The game itself doesn't call these.
public static partial class SupportedLanguagePrototype
{
    public static int[] ToIntArray() => Array.ConvertAll(languages, static entry => (int)entry.Language);
}
