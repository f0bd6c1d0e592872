namespace Zuvivi.Offers;

/// <summary>The remote pack with a daily limit.</summary>
public sealed partial class DailyLimitPackManager : SingletonClass<DailyLimitPackManager>
{
    [Pending] public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack) { }
}
