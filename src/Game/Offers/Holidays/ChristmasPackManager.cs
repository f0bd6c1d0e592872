namespace Zuvivi.Offers;

/// <summary>The pack of Christmas.</summary>
public sealed partial class ChristmasPackManager : SingletonClass<ChristmasPackManager>
{
    [Pending] public void OnUpdatePer1s() { }
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
