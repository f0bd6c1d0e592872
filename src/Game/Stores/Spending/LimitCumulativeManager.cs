namespace Zuvivi.Stores;

/// <summary>Rewards for payments within a time.</summary>
public sealed partial class LimitCumulativeManager : SingletonClass<LimitCumulativeManager>
{
    [Pending] public void TryShowBtn() { }
    [Pending] public void GetConfig() { }
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
