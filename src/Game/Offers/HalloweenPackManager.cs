namespace Zuvivi.Offers;

/// <summary>The packs of Halloween.</summary>
public sealed partial class HalloweenPackManager : SingletonClass<HalloweenPackManager>
{
    [Pending] public void OnUpdatePer1s() { }
    [Pending] public void CheckIfNewDay() { }
}
