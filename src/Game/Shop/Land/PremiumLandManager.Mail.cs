namespace Zuvivi.Shop;

public static partial class PremiumLandManager
{
    [Pending] public static void TryConfirmPurchasePremiumLand(int index) { }
}
