namespace Zuvivi.Offers;

/// <summary>Packs of creatures, one after another.</summary>
public sealed partial class ElvesCyclePackManager : SingletonClass<ElvesCyclePackManager>
{
    [Pending] public void OnUpdatePer1s() { }
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
