namespace Zuvivi.Shop;

// What the cloud copy needs.
public sealed partial class PremiumShopSystem
{
    [Pending] public void SaveAllLocalData_ToFireStore() { }
}
