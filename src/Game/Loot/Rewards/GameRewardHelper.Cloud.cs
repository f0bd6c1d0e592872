namespace Zuvivi.Loot;

// What the cloud copy needs.
public static partial class GameRewardHelper
{
    [Pending] public static void AddOrbFromBundleItem(List<BundleItem> items, string reason, bool isDoubleReward, string gemsReason) { }
}
