namespace Zuvivi.Events;

/// <summary>The packs of the Halloween pass.</summary>
public sealed partial class HalloweenPassPackManager : SingletonClass<HalloweenPassPackManager>
{
    [Pending] public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack) { }
}
