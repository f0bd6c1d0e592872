namespace Zuvivi.Collections;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class CardManager
{
    public static bool CheckOpenCardSystem() => false;

    public bool CheckIfCanCollectReward() => DeckDefinition.All.Any(deck => GetCollectCardByDeck(deck).Count != GetCardCollectNumByDeck(deck));
}
