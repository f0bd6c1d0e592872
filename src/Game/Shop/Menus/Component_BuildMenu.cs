namespace Zuvivi.Shop;

/// <summary>The shop of buildings.</summary>
public static partial class Component_BuildMenu
{
    [Pending] public static void RefreshBuildCountButtonAndPips() { }
    [Pending] public static int BuildShopReadyToUnlockCount => 0;
}
