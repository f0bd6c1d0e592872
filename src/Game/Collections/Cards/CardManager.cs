namespace Zuvivi.Collections;

/// <summary>The card album: draws, held cards and their rewards. It has no HUD entry.</summary>
public sealed partial class CardManager : SingletonClass<CardManager>
{
    public const int DecksPerPage = 4;

    private const int PercentPerDuplicate = 5;

    public static int GetMaxPage(string type) => Math.Max(DeckDefinition.GetDeckDefinitionByType(type).Count - 1, 0) / DecksPerPage;

    public void OnStart()
    {
        DeckDefinition.Load();
        CardDefinition.Load();
    }

    /// <summary>Without a HUD icon there is nothing to update.</summary>
    public void OnUpdatePer1s() { }

    public int GetCurrentMoonCount() => GetSavedCardDict().Keys.Sum(static id => CardDefinition.GetCardDefinitionByID(id)?.moonCount ?? 0);

    public int GetCardCollectNumByDeck(DeckDefinition? deck) =>
        deck?.cardList.Select(static card => card.cardID).Intersect(GetSavedCardDict().Keys).Count() ?? 0;

    public bool CheckIfAllCollect(DeckDefinition deck) => GetCardCollectNumByDeck(deck) == deck.cardList.Count;

    /// <summary>The deck's cards whose reward was taken.</summary>
    public List<string> GetCollectCardByDeck(DeckDefinition deck) =>
        [.. deck.cardList.Select(static card => card.cardID).Intersect(GetCollectCard())];

    /// <param name="obj">The card box, which is used up when a card comes out.</param>
    public void TryDrawCard(DrawnObject? obj)
    {
        int moons = GetCurrentMoonCount();
        List<DeckDefinition> decks = [.. DeckDefinition.All.Where(deck => deck.deckMoonCount <= moons && !CheckIfAllCollect(deck))];
        if (
            Globals.RandomElement<DeckDefinition>(decks.Count > 0 ? decks : [.. DeckDefinition.All]) is not { } target
            || Draw(target) is not { } card
        )
            return;
        using var save = QVSaveLoad.Together();
        ReceiveCard(card);
        obj?.DestroyDrawnObject();
    }

    public void ReceiveCard(string? id)
    {
        if (CardDefinition.GetCardDefinitionByID(id) is { } card)
            ReceiveCard(card);
    }

    public void ReceiveCard(CardDefinition card)
    {
        bool isNew = !GetSavedCardDict().ContainsKey(card.cardID);
        AddToSavedCardDict(card);
        UIManager.Instance?.OpenUIPanel(new UIPanelData_DrawCardResult(card.cardID, isNew));
    }

    /// <summary>Pays a held card's reward, once.</summary>
    public void TakeCardReward(CardDefinition card)
    {
        if (GetSavedCardDict().ContainsKey(card.cardID))
            PayOnce(CardRewardsKey, card.cardID, card.cardReward);
    }

    /// <summary>Pays a deck's reward, once, when the rewards of all its cards were taken.</summary>
    public void TakeDeckReward(DeckDefinition deck)
    {
        if (GetCollectCardByDeck(deck).Count == deck.cardList.Count)
            PayOnce(DeckRewardsKey, deck.deckID, deck.deckReward);
    }

    private static void PayOnce(string key, string id, string reward)
    {
        var taken = Read<List<string>>(key);
        if (string.IsNullOrEmpty(reward) || taken.Contains(id))
            return;
        using var save = QVSaveLoad.Together();
        GameRewardHelper.GrantHere(GameUtil.GetGiftRewards(reward), "Script/Gift_OrbRewardsLabel");
        taken.Add(id);
        Write(key, taken);
    }

    private CardDefinition? Draw(DeckDefinition deck)
    {
        var held = GetSavedCardDict();
        int excess = deck.cardList.Count(card => held.GetValueOrDefault(card.cardID) > 1) - deck.deckLeastRepeatCount;
        var pool =
            excess > 0 && PercentPerDuplicate * excess >= Globals.RandomInt(0, 99)
                ? deck.cardList.FindAll(card => !held.ContainsKey(card.cardID))
                : deck.cardList;
        int left = Globals.RandomInt(1, Math.Max(pool.Sum(static card => card.drawRate), 1));
        return pool.Find(card => (left -= card.drawRate) <= 0);
    }
}
