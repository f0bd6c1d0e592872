namespace Zuvivi.Events;

// Which score packs were bought in an event.
public static partial class EventRecorder
{
    public static bool GetCurrentEventPack2BuyRecord(string eventName, int number) => GetDict(eventName).GetValueOrDefault(ScorePackKey(number)) is true;

    public static void SetEventScorePackBuyRecord(string eventName, int number, bool isBought) => GetDict(eventName)[ScorePackKey(number)] = isBought;

    private static string ScorePackKey(int number) => $"eventPack2_buyRecord_Pack{number:D2}";
}
