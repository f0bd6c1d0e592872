namespace Zuvivi.Shop;

/// <summary>What the shop sells.</summary>
public static partial class ShopMenu_ItemDefinition
{
    [Pending] public static void Init_LoadDefinitions() { }
}
