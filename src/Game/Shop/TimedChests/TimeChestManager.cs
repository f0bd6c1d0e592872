namespace Zuvivi.Shop;

/// <summary>Chests that open for a while.</summary>
[Pending]
public static partial class TimeChestManager
{
    public static void TimeChestCreate(DrawnObject item)
    {
    }

    public static void TryCreateTimeChest(DrawnObject item)
    {
    }

    [Pending] public static void OnStart() { }
    [Pending] public static void OnUpdatePer1s() { }
}
