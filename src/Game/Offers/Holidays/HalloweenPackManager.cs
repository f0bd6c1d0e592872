namespace Zuvivi.Offers;

/// <summary>The packs of Halloween.</summary>
public sealed partial class HalloweenPackManager : SingletonClass<HalloweenPackManager>
{
    [Pending] public bool HasConfig => false;
    [Pending] public int GetPackLevel() => 1;
    [Pending] public TimeSpan GetCountDownTime() => default;
    [Pending] public void OnClickOpenHalloweenBtn() { }

    [Pending] public void OnUpdatePer1s() { }
    [Pending] public void CheckIfNewDay() { }
    [Pending] public void CheckHighestPayState() { }
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
