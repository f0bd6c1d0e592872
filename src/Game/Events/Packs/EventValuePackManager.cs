namespace Zuvivi.Events;

/// <summary>The value packs of an event.</summary>
public sealed partial class EventValuePackManager : SingletonClass<EventValuePackManager>
{
    [Pending] public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack) { }
}
