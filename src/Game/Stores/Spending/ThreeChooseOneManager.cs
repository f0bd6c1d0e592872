namespace Zuvivi.Stores;

/// <summary>One pack of three, chosen by the player.</summary>
public sealed partial class ThreeChooseOneManager : SingletonClass<ThreeChooseOneManager>
{
    [Pending] public void TryShowBtn() { }
    [Pending] public void GetConfig() { }
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
