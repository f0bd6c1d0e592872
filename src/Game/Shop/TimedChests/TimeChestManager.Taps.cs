namespace Zuvivi.Shop;

public static partial class TimeChestManager
{
    [Pending] public static void TimeChestOpen(DrawnObject item) { }
}
