namespace Zuvivi.Events;

/// <summary>The elf packs of an event.</summary>
public sealed partial class EventElfPakcManager : SingletonClass<EventElfPakcManager>
{
    [Pending] public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack) { }
    [Pending] public void ResetEventRecord(string eventName) { }
}
