namespace Zuvivi.Shop;

/// <summary>The five fogged lands of the camp that open when they are bought. A land is known by its number, counted from 1.</summary>
public static partial class PremiumLandManager
{
    /// <summary>The one land that remote configuration can price in gems.</summary>
    public const int GemLand = 4;

    private const string SaveIdPrefix = "premium_land";
    private const string BoughtKey = "premiumland";

    public enum PremiumLandType
    {
        None = 0,
        PremiumLand1 = 1,
        PremiumLand2 = 2,
        PremiumLand3 = 3,
        PremiumLand4 = 4,
        PremiumLand5 = 5,
    }

    public static int Count => 5;

    private static IEnumerable<int> Lands => Enumerable.Range(1, Count);

    public static PremiumLandType TranfIndex2Type(int index) =>
        index >= 1 && index <= Count ? (PremiumLandType)index : PremiumLandType.None;

    public static string? GetPremiumLandSaveId(int index) =>
        index == 1 ? SaveIdPrefix
        : index > 1 && index <= Count ? $"{SaveIdPrefix}_{index}"
        : null;

    public static PremiumLandType GetPremiumLandTypeById(string saveId) =>
        (PremiumLandType)Lands.FirstOrDefault(index => GetPremiumLandSaveId(index) == saveId);

    /// <summary>The kind of a land's goal and fog area.</summary>
    public static GameActionTypeID GetGameActionTypeID(int index) =>
        index switch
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

    public static PremiumCurrencyPackDefinition? GetPremiumLandDefinition(int index) =>
        PremiumCurrencyPackDefinition.GetDefinition(GetPremiumLandSaveId(index));

    public static bool IsPremiumLand(PremiumCurrencyPackDefinition pack) => pack.SaveID.StartsWith(SaveIdPrefix, StringComparison.Ordinal);

    public static bool DidPurchasePremiumLand() => Lands.Any(DidPurchasePremiumLand);

    public static bool DidPurchasePremiumLand(int index) =>
        index switch
        {
            1 => ShopSaveManager.DidPurchasePremiumLand,
            2 => ShopSaveManager.DidPurchasePremiumLand2,
            3 => ShopSaveManager.DidPurchasePremiumLand3,
            _ => GetPremiumLandSaveId(index) is { } saveId && ShopSaveManager.GetSaveDataState(BoughtKey, saveId),
        };

    public static void SetDidPurchasePremiumLand(int index, bool state)
    {
        if (GetPremiumLandSaveId(index) is not { } saveId)
            return;
        if (state)
            QVAnalyticsHelper.TrackPremiumLandInfo1(TranfIndex2Type(index).ToString(), "unlock");
        if (index == 1)
            ShopSaveManager.DidPurchasePremiumLand = state;
        else if (index == 2)
            ShopSaveManager.DidPurchasePremiumLand2 = state;
        else if (index == 3)
            ShopSaveManager.DidPurchasePremiumLand3 = state;
        else if (state)
            ShopSaveManager.SetSaveDataState(BoughtKey, saveId);
        else
            ShopSaveManager.ResetSaveDataState(BoughtKey, saveId);
    }

    /// <summary>Gives a land that was paid with gems or came by mail, unless the player has it.</summary>
    public static void TryConfirmPurchasePremiumLand(int index)
    {
        if (TranfIndex2Type(index) != PremiumLandType.None && !DidPurchasePremiumLand(index))
            BillingPurchasePremiumLand(index, true);
    }

    public static void BillingPurchasePremiumLand(int index, bool needSaveDate)
    {
        try
        {
            SetDidPurchasePremiumLand(index, true);
            if (needSaveDate)
                QVSaveLoad.SavePlayerData();
            ForceCompletePremiumLandGoal(index);
            CompletePremiumLandPurchase(index);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $" -- TryBillingPurchasePremiumLand {TranfIndex2Type(index)},error:{e.Message}");
        }
    }

    public static void ForceCompletePremiumLandGoal(int index) => GoalManager.GetPremiumLandGoal(index)?.ForceComplete();

    /// <summary>Lifts the land's fog. Bought elsewhere, it lifts at the next tap at home.</summary>
    public static void CompletePremiumLandPurchase(int index)
    {
        if (Game.InAHomeArea)
            Board.Instance?.m_fogMap?.GetPremiumFogArea(index)?.Unfog();
    }

    public static void OnPaySuccessCallBack(PremiumCurrencyPackDefinition pack)
    {
        if (GetPremiumLandTypeById(pack.SaveID) is not PremiumLandType.None and var land)
            BillingPurchasePremiumLand((int)land, true);
    }

    public static void OnPaymentFail(PremiumCurrencyPackDefinition pack)
    {
        if (IsPremiumLand(pack))
            QVAnalyticsHelper.TrackSimpleEvent(SaveIdPrefix, "buy_fail_OnPaymentFail");
    }

    public static void TryShowPremiumLandFogGoalInfoPanel(int index, bool isGoalComplete)
    {
        // The price comes from the catalog, which billing loads.
        if (Billing.Ready && GetPremiumLandSaveId(index) is { } saveId)
            UIManager.Show(new UIPanelData_PremiumLand(saveId, isGoalComplete));
    }

    public static void ShowPremiumLand2TimedOffer(bool isGoalComplete) => TryShowPremiumLandFogGoalInfoPanel(2, isGoalComplete);

    public static void AnalyticsPremiumLandState() =>
        QVAnalyticsHelper.TrackPremiumLandInfo2(string.Join('-', Lands.Select(index => DidPurchasePremiumLand(index) ? "1" : "0")));
}
