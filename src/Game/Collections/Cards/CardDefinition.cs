namespace Zuvivi.Collections;

/// <summary>A card of the album.</summary>
/// <param name="drawRate">Its weight in a draw from its deck.</param>
public sealed record CardDefinition(
    string cardID,
    string cardName,
    string cardPicName,
    int drawRate,
    string cardDeck,
    int moonCount,
    RarityID rarity,
    string cardReward
)
{
    private static Dictionary<string, CardDefinition> Cards => Session.Of<State>().Cards;

    public static CardDefinition? GetCardDefinitionByID(string? id) => id is null ? null : Cards.GetValueOrDefault(id);

    /// <summary>After the decks, which the cards join.</summary>
    internal static void Load()
    {
        Cards.Clear();
        foreach (var row in new ExcelTextDatabase("CardDefinition").Rows.Where(static row => row["cardID"].HasValue))
            Cards[row["cardID"]] = new(
                row["cardID"],
                row["cardName"],
                row["cardPicName"],
                row["drawRate"],
                row["cardDeck"],
                row["moonCount"],
                row["rarity"].HasValue ? row["rarity"].Enum<RarityID>() : RarityID.NONE,
                row["cardReward"]
            );
        foreach (var deck in DeckDefinition.All)
            deck.cardList.AddRange(Cards.Values.Where(card => card.cardDeck == deck.deckID));
    }

    private sealed class State
    {
        public readonly Dictionary<string, CardDefinition> Cards = [];
    }
}
