namespace Zuvivi.Offers;

/// <summary>The discounts of Black Friday.</summary>
public sealed partial class BlackFridayManager : SingletonClass<BlackFridayManager>
{
    [Pending] public void OnUpdatePer1s() { }
    [Pending] public float GetTakeOff() => 1;
    [Pending] public bool CheckLimitType(PremiumCurrencyPackDefinition pack) => false;
    [Pending] public void CreateOriginPriceIcon(SceneObject originLabel, bool isShow, string originPrice, string newPrice, Vector3 offset = default) { }
    [Pending] public void CreateBFLogo(SceneObject parent, bool isShow, int type, Vector3 offset) { }
    [Pending] public void AddPurchasedPack(PremiumCurrencyPackDefinition pack) { }
    [Pending] public bool IsBFOpen => false;
    [Pending] public string ShowIconType => "";
}
