namespace Zuvivi.Stores;

/// <summary>Packs without an end.</summary>
public sealed partial class InfinityPackManager : SingletonClass<InfinityPackManager>
{
    [Pending] public void TryShowBtn() { }
    [Pending] public void GetConfig() { }
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
