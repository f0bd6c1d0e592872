namespace Zuvivi.Shop;

/// <summary>The egg and chest shop.</summary>
public static partial class Component_ShopMenu
{
    /// <summary>The chest shop has something for this place.</summary>
    [Pending] public static bool HasChestsToSell => false;

    [Pending] public static void RefreshShopCountButtonAndPips() { }
    [Pending] public static int EggShopReadyToUnlockCount => 0;
    [Pending] public static int ChestShopReadyToUnlockCount => 0;
    [Pending] public static int ChestShopFreeItemCount => 0;
}
