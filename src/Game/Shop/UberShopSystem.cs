namespace Zuvivi.Shop;

/// <summary>The shop panel and its menus.</summary>
public static partial class UberShopSystem
{
    [Pending] public static void CleanUberShop() { }
}
