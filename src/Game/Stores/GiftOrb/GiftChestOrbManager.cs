namespace Zuvivi.Stores;

/// <summary>The offer in the gift chest.</summary>
public sealed partial class GiftChestOrbManager : SingletonClass<GiftChestOrbManager>
{
    [Pending] public void GetConfig() { }
    [Pending] public void OnBuySuccess(PremiumCurrencyPackDefinition pack) { }
}
