namespace Zuvivi.Offers;

/// <summary>The chain of remote packs that repeats.</summary>
public sealed partial class OneLoopPackManager : SingletonClass<OneLoopPackManager>
{
    [Pending] public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack) { }
}
