namespace Zuvivi.Offers;

/// <summary>The score packs of an event.</summary>
public sealed partial class EventScorePackManager : SingletonClass<EventScorePackManager>
{
    [Pending] public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack) { }
}
