namespace Zuvivi.Content;

// Texts that the game puts together, with the punctuation of the player's language.
public static partial class LocalizedText
{
    private const char StraightQuote = '"';

    /// <summary>What somebody says or is called, in quotes.</summary>
    public static string Quoted(string text) => Fill("Phrases/Quoted", text);

    /// <summary>A name that was saved in straight quotes, for the screen.</summary>
    public static string WithOwnQuotes(string name) => name is [StraightQuote, .. var inside, StraightQuote] ? Quoted(inside) : name;

    /// <summary>As in "Elf power: 12".</summary>
    public static string Valued(string name, object value) => Fill("Phrases/Valued", name, $"{value}");

    /// <summary>As in "Daisy (Level 3)".</summary>
    public static string Remarked(string text, string remark) => Fill("Phrases/Remarked", text, remark);

    /// <summary>What floats up when the player gets something.</summary>
    public static string Gained(string? what) => Fill("Phrases/Gained", what ?? "");

    public static string Exclaimed(string sentence) => Fill("Phrases/Exclaimed", sentence);

    public static string Listed(IEnumerable<string> items) =>
        items.Aggregate("", static (list, item) => list.Length == 0 ? item : Fill("Phrases/Listed", list, item));

    // Names that players chose may hold braces of their own.
    private static string Fill([Names(ContentKind.Term)] string term, string first, string second = "")
    {
        string[] parts = Get(term).Split("{0}", 2);
        return parts.Length < 2 ? first : parts[0] + first + parts[1].Replace("{1}", second, StringComparison.Ordinal);
    }
}
