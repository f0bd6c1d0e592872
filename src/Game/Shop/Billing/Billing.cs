namespace Zuvivi.Shop;

/// <summary>Purchases for real money.</summary>
public static partial class Billing
{
    [Pending] public static void Initialize() { }
}
