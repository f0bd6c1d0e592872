namespace Zuvivi.Stores;

/// <summary>The fund that grows with the stars earned.</summary>
public sealed partial class StarFundManager : SingletonClass<StarFundManager>
{
    [Pending] public void OnClickStarButton() { }

    [Pending] public void OnStart() { }
    [Pending] public void OnUpdatePer1s() { }
    [Pending] public void RefreshStarFundPopup() { }
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
