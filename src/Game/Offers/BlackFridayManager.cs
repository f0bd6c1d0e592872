namespace Zuvivi.Offers;

/// <summary>The discounts of Black Friday.</summary>
public sealed partial class BlackFridayManager : SingletonClass<BlackFridayManager>
{
    [Pending] public void OnUpdatePer1s() { }
}
