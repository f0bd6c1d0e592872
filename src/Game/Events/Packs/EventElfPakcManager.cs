namespace Zuvivi.Events;

/// <summary>Counts the purchases of an event's elf packs.</summary>
public sealed class EventElfPakcManager : SingletonClass<EventElfPakcManager>
{
    public const string packSaveIdPrefix = "event_pack_elfPack";

    [Names(ContentKind.Panel)]
    public const string panelName = "UIPanel_EventElfPack";
    private const int Packs = 3;

    /// <summary>How often a pack can be bought in one run of an event. Packs count from 1.</summary>
    public static int LimitOf(int number) => number < Packs ? 2 : 1;

    public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!pack.SaveID.StartsWith(packSaveIdPrefix, StringComparison.Ordinal))
            return;
        int number = PackUtil.PayNumber(pack);
        string eventName = PackUtil.EventOf(pack);
        QVAnalyticsHelper.TrackSimpleEvent("BuyEventElfPack", eventName, $"{number}");
        EventRecorder.SetKXEventElfPackBuyRecord(eventName, number, EventRecorder.GetKXEventElfPackBuyRecord(eventName, number) + 1);
    }

    public void ResetEventRecord(string eventName)
    {
        for (int number = 1; number <= Packs; number++)
            EventRecorder.SetKXEventElfPackBuyRecord(eventName, number, 0);
    }
}
