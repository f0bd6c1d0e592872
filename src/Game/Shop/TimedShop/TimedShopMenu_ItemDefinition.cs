namespace Zuvivi.Shop;

/// <summary>What the shop sells for a time.</summary>
public static partial class TimedShopMenu_ItemDefinition
{
    [Pending] public static void Init_LoadDefinitions() { }
}
