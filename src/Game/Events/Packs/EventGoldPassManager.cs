namespace Zuvivi.Events;

/// <summary>The gold pass of an event.</summary>
public sealed partial class EventGoldPassManager : SingletonClass<EventGoldPassManager>
{
    [Pending] public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack) { }
    [Pending] public void ResetEventRecord(string eventName) { }
}
