namespace Zuvivi.Content;

// Members of the agreed interface that the game itself doesn't use.
public static partial class SupportedLanguagePrototype
{
    public static int[] ToIntArray() => Array.ConvertAll(languages, static entry => (int)entry.Language);
}
