namespace Zuvivi.Offers;

/// <summary>The remote pack of a theme.</summary>
public sealed partial class ThemePackManager : SingletonClass<ThemePackManager>
{
    [Pending] public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack) { }
}
