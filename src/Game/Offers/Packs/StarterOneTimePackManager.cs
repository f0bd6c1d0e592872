namespace Zuvivi.Offers;

/// <summary>The remote pack for new players.</summary>
public sealed partial class StarterOneTimePackManager : SingletonClass<StarterOneTimePackManager>
{
    [Pending] public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack) { }
}
