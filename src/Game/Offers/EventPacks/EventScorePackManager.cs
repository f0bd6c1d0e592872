namespace Zuvivi.Offers;

/// <summary>The score packs of an event: three paid ones, and a free one that starts the row anew.</summary>
public sealed class EventScorePackManager : SingletonClass<EventScorePackManager>
{
    public const string SaveIDPrefix = "event_pack_scorePack";
    public const int PaidPacks = 3;
    private const int FreePack = 4;

    public bool IsFreePackUnlocked(string eventName) =>
        Enumerable.Range(1, PaidPacks).All(number => EventRecorder.GetCurrentEventPack2BuyRecord(eventName, number));

    public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!pack.SaveID.StartsWith(SaveIDPrefix, StringComparison.Ordinal))
            return;
        int number = PackUtil.PayNumber(pack);
        string eventName = PackUtil.EventOf(pack);
        QVAnalyticsHelper.TrackKXEventBuy(
            eventName,
            $"ScorePack{number:D2}",
            number == FreePack ? "0" : UIUtil.GetBillingIdUSD(pack) ?? "0",
            0,
            0
        );
        if (number > PaidPacks)
            ResetEventRecord(eventName);
        else
            EventRecorder.SetEventScorePackBuyRecord(eventName, number, true);
    }

    public void ResetEventRecord(string eventName)
    {
        for (int number = 1; number <= FreePack; number++)
            EventRecorder.SetEventScorePackBuyRecord(eventName, number, false);
    }
}
