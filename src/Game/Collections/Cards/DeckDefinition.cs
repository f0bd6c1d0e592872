namespace Zuvivi.Collections;

/// <summary>A deck of the album.</summary>
/// <param name="deckMoonCount">Moons needed before it opens.</param>
/// <param name="deckLeastRepeatCount">Above so many duplicates a draw may be limited to new cards.</param>
/// <param name="deckType">The album's tab, and the term of its title.</param>
public sealed record DeckDefinition(
    string deckID,
    string deckName,
    string deckPicName,
    int deckMoonCount,
    int deckLeastRepeatCount,
    string deckReward,
    string deckType
)
{
    public static IReadOnlyCollection<DeckDefinition> All => Session.Of<State>().Decks.Values;

    public static List<string> Types => [.. All.Select(static deck => deck.deckType).Distinct()];

    public List<CardDefinition> cardList { get; } = [];

    public static List<DeckDefinition> GetDeckDefinitionByType(string type) => [.. All.Where(deck => deck.deckType == type)];

    internal static void Load()
    {
        var decks = Session.Of<State>().Decks;
        decks.Clear();
        foreach (var row in new ExcelTextDatabase("DeckDefinition").Rows.Where(static row => row["deckID"].HasValue))
            decks[row["deckID"]] = new(
                row["deckID"],
                row["deckName"],
                row["deckPicName"],
                row["deckMoonCount"],
                row["deckLeastRepeatCount"],
                row["deckReward"],
                row["deckType"]
            );
    }

    private sealed class State
    {
        public readonly Dictionary<string, DeckDefinition> Decks = [];
    }
}
