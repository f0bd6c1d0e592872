namespace Zuvivi.Stores;

/// <summary>The pack of Thanksgiving.</summary>
public sealed partial class ThanksGivingManager : SingletonClass<ThanksGivingManager>
{
    [Pending] public void OnUpdatePer1s() { }
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
