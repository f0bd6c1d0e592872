using System.Globalization;

namespace Zuvivi.Loot;

// Gaining and spending.
public static partial class Currencies
{
    internal const string OverdraftWarning = "More was spent than the player has";

    public static void SetCurrencyAmount(CurrencyID currencyType, int newAmount, bool allowOverflowOfCap, string reason)
    {
        if (!IsKept(currencyType))
            return;
        int old = GetCurrencyAmount(currencyType);
        int cap = GetCurrencyCaps(currencyType);
        if (newAmount < 0)
        {
            MyDebug.LogErrorSp($"Can't have a negative amount of currency: {currencyType} value requested: {newAmount}");
            newAmount = 0;
        }
        else if (newAmount > cap)
        {
            if (currencyType == CurrencyID.Energy)
            {
                newAmount = Math.Min(newAmount, MostEnergySet);
            }
            else if (currencyType == CurrencyID.Premium)
            {
                My.Caps[currencyType] = newAmount;
            }
            else if (!allowOverflowOfCap)
            {
                MyDebug.LogErrorSp($"Requesting a currency amount of : {currencyType} that exceeds the current cap: {cap}");
                newAmount = cap;
            }
        }
        My.Amounts[currencyType] = newAmount;
        RefreshShops();
        if (IsReported(currencyType) && reason.Length > 0)
            QVAnalyticsHelper.TrackCurrencySet(currencyType.ToString(), Symbol(newAmount - old), Size(newAmount - old), reason);
    }

    /// <summary>Adds or takes away.</summary>
    /// <returns>What there was no room for.</returns>
    public static int UpdateCurrencyAmount(CurrencyID currency, int delta, string reason)
    {
        if (!IsKept(currency) || currency != CurrencyID.Premium && delta >= 1 && IsFull(currency))
            return Math.Max(0, delta);
        int total = Sum(currency, delta);
        int cap = GetCurrencyCaps(currency);
        int overflow = 0;
        if (delta > 0 && total > cap)
        {
            if (currency == CurrencyID.Premium)
            {
                My.Caps[currency] = total;
            }
            else
            {
                // Energy over the limit is lost: there is no item for the remainder.
                overflow = currency == CurrencyID.Energy ? 0 : total - cap;
                total = cap;
            }
        }
        My.Amounts[currency] = total;
        Announce(currency, delta, delta != 0 && reason.Length > 0 ? reason : null, "UpdateCurrencyAmount failed.");
        return overflow;
    }

    /// <summary>Adds a reward, whether there is room for it or not.</summary>
    public static void UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID currency, int delta, string reason)
    {
        if (!IsKept(currency))
            return;
        My.Amounts[currency] = Sum(currency, delta);
        Announce(currency, delta, reason, "UpdateCurrencyAmount_CanBiggerThanCapacity failed.");
    }

    /// <summary>When the player last bought something, also for nothing, in unscaled time.</summary>
    public static double PaidAt => My.PaidAt;

    /// <summary>Spends. Whether the player can afford it was asked before.</summary>
    public static void Charge(CurrencyID currency, int delta, string reason)
    {
        My.PaidAt = Session.Clock.UnscaledTime;
        if (delta < 1)
            return;
        UpdateCurrencyAmount(currency, -delta, reason);
        if (currency == CurrencyID.Premium)
            CountGemsSpent(delta);
    }

    /// <summary>Tells the statistics and the spending activities about gems that were paid.</summary>
    public static void CountGemsSpent(int delta)
    {
        InnerMetrics.GemsSpent += delta;
        GameActionHandler.RegisterAction_DailyTask(GameActionTypeID.DiamondSpend, null, delta);
        DiamondDepleteManager.Instance.CalculateScore(delta);
        GameTaskHandler.TryTriggerAction(GameActionTypeID.Diamond, delta, false);
    }

    /// <summary>Gems can be spent only where purchases are allowed.</summary>
    public static bool CanAfford(CurrencyID currencyType, int cost) =>
        (currencyType != CurrencyID.Premium || Game.CanMakePurchase) && GetCurrencyAmount(currencyType) >= cost;

    /// <summary>The same, and tells the player what is missing.</summary>
    public static bool CanAffordOrTip(CurrencyID currencyType, int cost)
    {
        if (currencyType == CurrencyID.Premium && !Game.CanMakePurchase)
            return false;
        if (GetCurrencyAmount(currencyType) >= cost)
            return true;
        switch (currencyType)
        {
            case CurrencyID.Premium:
                ShowNotEnoughPremiumCurrency();
                QVAnalyticsHelper.ia_analysis_action("ia_gems_lack");
                break;
            case CurrencyID.Stone:
                QVAnalyticsHelper.ia_analysis_action("ia_stone_lack");
                break;
            case CurrencyID.Emblems:
                Toast.ShowTip(LanguageConsts.Task_Result_Less_Gold, InfoTextColorID.Red, TextTypeID.LocKey);
                QVAnalyticsHelper.ia_analysis_action("ia_coins_lack");
                break;
        }
        return false;
    }

    /// <summary>Counts anew what the shops have that the player can buy now.</summary>
    public static void UpdateShopPips()
    {
        if (
            !Game.InLevelOrHome
            || Game.m_currentScene == SceneID.Scene_WorldMap
            || Game.CurrentLevel is null or { State: LevelStateID.Complete }
        )
            return;
        UberShopSystem.RefreshCounts();
    }

    /// <summary>Asks the player at home to spend what there is no more room for.</summary>
    public static void UpdateShopBanners()
    {
        if (!Game.InLevelOrHome || Game.CurrentLevel is null or { State: LevelStateID.Complete } or not { Data.IsAHomeArea: true })
            return;
        if (IsFull(CurrencyID.Emblems))
            UIPanel_MainPanel.ShowSpendBanner(CurrencyID.Emblems);
        else if (IsFull(CurrencyID.Stone))
            UIPanel_MainPanel.ShowSpendBanner(CurrencyID.Stone);
    }

    private static int Sum(CurrencyID currency, int delta)
    {
        long total = (long)GetCurrencyAmount(currency) + delta;
        if (total < 0)
            Session.Log.Warning($"{OverdraftWarning}: {currency}, {-(long)delta} of {GetCurrencyAmount(currency)}");
        return (int)Math.Clamp(total, 0, int.MaxValue);
    }

    private static string Symbol(int change) => change > 0 ? "add" : "subtract";

    private static string Size(int change) => Math.Abs((long)change).ToString(CultureInfo.InvariantCulture);

    private static void RefreshShops()
    {
        UpdateShopPips();
        UpdateShopBanners();
    }

    // The amount is changed already; a listener's exception can't undo that.
    private static void Announce(CurrencyID currency, int delta, string? reason, string failure)
    {
        try
        {
            RefreshShops();
            if (currency == CurrencyID.Energy)
                UPushNotification.SendPushEnergyFull();
            else if (IsReported(currency) && reason is not null)
                QVAnalyticsHelper.TrackCurrencyChange(currency.ToString(), Symbol(delta), Size(delta), reason);
        }
        catch (Exception e)
        {
            Session.Log.Error(failure + e);
        }
    }
}
