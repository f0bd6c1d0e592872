namespace Zuvivi.Shop;

/// <summary>The two shops that share one catalogue.</summary>
public enum ShopButtonID
{
    NONE = 0,
    ChestShop = 1,
    EggShop = 2,
}
