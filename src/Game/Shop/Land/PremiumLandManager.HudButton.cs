namespace Zuvivi.Shop;

public static partial class PremiumLandManager
{
    [Pending] public static void ShowPremiumLand2TimedOffer(bool isGoalComplete) { }
}
