namespace Zuvivi.Shop;

/// <summary>The shop panel and its menus.</summary>
public static partial class UberShopSystem
{
    [Pending] public static bool IsAnyShopShowing => false;
    [Pending] public static void RefreshUberShop() { }
    [Pending] public static void OpenUberShop(ShowUIType showType) { }

    [Pending] public static void CleanUberShop() { }
}
