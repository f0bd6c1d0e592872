namespace Zuvivi.Collections;

// The album is stored as JSON texts in the player's record.
public sealed partial class CardManager
{
    private const string HeldKey = "ES_Card_SavedCardDict";
    private const string CardRewardsKey = "ES_Card_CollectCardReward";
    private const string DeckRewardsKey = "ES_Card_CollectDeckReward";
    private const string LogKey = "ES_Card_CardExchangeLog";

    private static readonly (string Cloud, string Local)[] mirrored =
    [
        ("collectDeckReward", DeckRewardsKey),
        ("collectCardReward", CardRewardsKey),
        ("savedCardDict", HeldKey),
    ];

    /// <summary>The number of copies held, by card id.</summary>
    public Dictionary<string, int> GetSavedCardDict() => Read<Dictionary<string, int>>(HeldKey);

    public void SetSavedCardDict(Dictionary<string, int> dict) => Write(HeldKey, dict);

    public void AddToSavedCardDict(CardDefinition card)
    {
        var held = GetSavedCardDict();
        held[card.cardID] = held.GetValueOrDefault(card.cardID) + 1;
        SetSavedCardDict(held);
    }

    /// <summary>The cards whose reward was taken.</summary>
    public List<string> GetCollectCard() => Read<List<string>>(CardRewardsKey);

    /// <summary>The decks whose reward was taken.</summary>
    public List<string> GetCollectDeck() => Read<List<string>>(DeckRewardsKey);

    /// <summary>The album's section of the cloud document. The exchange log stays local.</summary>
    public Dictionary<string, object?> GetSaveData() =>
        mirrored.ToDictionary(static key => key.Cloud, static object? (key) => MyEasySave.Load(key.Local));

    public void ParseSaveData(string? json)
    {
        if (string.IsNullOrEmpty(json) || Json.Read<Dictionary<string, string?>>(json) is not { } section)
            return;
        foreach (var (cloud, local) in mirrored)
            if (section.TryGetValue(cloud, out string? text))
                MyEasySave.Save(local, text ?? "");
    }

    private static T Read<T>(string key)
        where T : new() => MyEasySave.LoadJson<T>(key, "The card album");

    private static void Write(string key, object value) => MyEasySave.Save(key, Json.Write(value));
}
