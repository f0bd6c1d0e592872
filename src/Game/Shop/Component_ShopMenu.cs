namespace Zuvivi.Shop;

/// <summary>The egg and chest shop.</summary>
public static partial class Component_ShopMenu
{
    [Pending] public static void RefreshShopCountButtonAndPips() { }
}
