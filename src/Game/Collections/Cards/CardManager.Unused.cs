namespace Zuvivi.Collections;

// The game itself doesn't call these.
public sealed partial class CardManager
{
    public static bool CheckOpenCardSystem() => false;

    public bool CheckIfCanCollectReward() =>
        DeckDefinition.All.Any(deck => GetCollectCardByDeck(deck).Count != GetCardCollectNumByDeck(deck));
}
