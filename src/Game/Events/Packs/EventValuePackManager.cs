namespace Zuvivi.Events;

/// <summary>Reports the purchases of an event's value packs.</summary>
public sealed class EventValuePackManager : SingletonClass<EventValuePackManager>
{
    public const string packSaveIdPrefix = "event_pack_valuePack";

    [Names(ContentKind.Panel)]
    public const string panelName = "UIPanel_EventValuePack";

    public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack)
    {
        if (pack.SaveID.StartsWith(packSaveIdPrefix, StringComparison.Ordinal))
            QVAnalyticsHelper.TrackKXEventBuy(
                KXEventManager.GetCurrentEventNameInLevel(),
                "ValuePack",
                UIUtil.GetBillingIdUSD(pack) ?? "0",
                0,
                0
            );
    }
}
