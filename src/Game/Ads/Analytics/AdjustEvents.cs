namespace Zuvivi.Ads;

/// <summary>Milestones that the publisher hears of.</summary>
public static partial class AdjustEvents
{
    [Pending] public static void OnLaunch() { }

    [Pending] public static void OnChestOpenedWithGem() { }
}
