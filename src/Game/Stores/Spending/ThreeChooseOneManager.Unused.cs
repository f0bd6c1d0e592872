namespace Zuvivi.Stores;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ThreeChooseOneManager
{
    public static void ResetThreeChooseOne() => SetLastBuyPackEndTime("");
}
