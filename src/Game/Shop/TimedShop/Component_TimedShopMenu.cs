namespace Zuvivi.Shop;

/// <summary>The goods of the day.</summary>
public static partial class Component_TimedShopMenu
{
    [Pending] public static void RefreshOnDayChange() { }

    [Pending] public static void RefreshCountButtonAndPips() { }

    [Pending] public static string GetLastTimeShopRefreshTime() => "";
    [Pending] public static void SetLastTimeShopRefreshTime(string? text) { }
    [Pending] public static int TimedShopNewItemCount => 0;
}
