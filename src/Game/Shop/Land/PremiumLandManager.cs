namespace Zuvivi.Shop;

/// <summary>Land that can be bought.</summary>
[Pending]
public static partial class PremiumLandManager
{
    public static int Count => 5;

    /// <summary>The goal of a premium land, counted from 1; none for other numbers.</summary>
    public static GameActionTypeID GetGameActionTypeID(int type) => type switch
    {
        1 => GameActionTypeID.PremiumLand,
        2 => GameActionTypeID.PremiumLand2,
        3 => GameActionTypeID.PremiumLand3,
        4 => GameActionTypeID.PremiumLand4,
        5 => GameActionTypeID.PremiumLand5,
        _ => GameActionTypeID.None,
    };

    public static bool IsGameActionType_PremiumLand(GameActionTypeID kind) =>
        kind is GameActionTypeID.PremiumLand or >= GameActionTypeID.PremiumLand2 and <= GameActionTypeID.PremiumLand5;

    public static bool DidPurchasePremiumLand(int type) => false;

    public static void TryShowPremiumLandFogGoalInfoPanel(int type, bool isGoalComplete)
    {
    }

    [Pending] public static void AnalyticsPremiumLandState() { }
}
