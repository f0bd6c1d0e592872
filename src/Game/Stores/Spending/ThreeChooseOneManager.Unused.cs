namespace Zuvivi.Stores;

// The game itself doesn't call these.
public sealed partial class ThreeChooseOneManager
{
    public static void ResetThreeChooseOne() => SetLastBuyPackEndTime("");
}
