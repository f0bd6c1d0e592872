namespace Zuvivi.Events;

/// <summary>The gold pass of an event: its pack, its purchase and the rewards that a purchase makes due.</summary>
public sealed class EventGoldPassManager : SingletonClass<EventGoldPassManager>
{
    public const string packSaveIdPrefix = "eventGoldPass";

    /// <summary>The pass's price in gems; none when the setting isn't a number.</summary>
    public static int? GetGemCost(string eventName) =>
        int.TryParse(
            KXEventManager.GetMainSetting_String(eventName, "goldPassGemCost"),
            System.Globalization.CultureInfo.InvariantCulture,
            out int gems
        )
            ? gems
            : null;

    /// <summary>Always built anew: a delivery leaves the pack in the catalog with the price that was paid.</summary>
    public static PremiumCurrencyPackDefinition CreatePack(string eventName) =>
        PremiumCurrencyPackDefinition.CreatePackDefAndSumGems(
            $"{packSaveIdPrefix}_{eventName}",
            KXEventManager.GetMainSetting_String(eventName, "goldPassPayID"),
            null,
            "eventBP"
        );

    /// <summary>Records as paid, and returns, the gold rewards that the pass's owner has reached or bought in the end pack.</summary>
    public static List<GiftReward> TakeOwedRewards(string eventName)
    {
        // A payment can arrive when the event is no longer listed.
        if (
            !EventRecorder.GetKXEventGoldPassState(eventName)
            || KXEventManager.GetActiveInfo(eventName) is null && !KXEventManager.LoadEventConfig(eventName)
        )
            return [];
        int paid = EventRecorder.GetGoldRewardAcquireMaxLevel(eventName);
        int due = KXEventManager.GetProgressMaxLevel(eventName) + (EventRecorder.GetKXEventEndPackBuyState(eventName) ? 1 : 0);
        if (due <= paid)
            return [];
        EventRecorder.SetGoldRewardAcquireMaxLevel(eventName, due);
        return [.. Enumerable.Range(paid + 1, due - paid).Select(level => KXEventManager.GetProgressGoldGift(eventName, level))];
    }

    public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!pack.SaveID.StartsWith(packSaveIdPrefix, StringComparison.Ordinal))
            return;
        string eventName = pack.SaveID[(pack.SaveID.IndexOf('_', StringComparison.Ordinal) + 1)..];
        QVAnalyticsHelper.TrackKXEventBuy(eventName, "GoldPass", UIUtil.GetBillingIdUSD(pack) ?? "0", 0, 0);
        GrantPass(eventName);
    }

    /// <returns>False when the pass is owned already or the gems are short.</returns>
    public bool BuyForGems(string eventName, int gemCost)
    {
        if (EventRecorder.GetKXEventGoldPassState(eventName))
            return false;
        if (!Currencies.CanAfford(CurrencyID.Premium, gemCost))
        {
            Currencies.ShowNotEnoughPremiumCurrency();
            return false;
        }
        using var save = QVSaveLoad.Together();
        Currencies.Charge(CurrencyID.Premium, gemCost, "BattlePassGlod_FreshVer");
        QVAnalyticsHelper.TrackKXEventBuy(eventName, "GoldPass", "0", gemCost, 0);
        GrantPass(eventName);
        return true;
    }

    public void ResetEventRecord(string eventName)
    {
        EventRecorder.SetGoldPassState(eventName, false);
        EventRecorder.SetGoldRewardAcquireMaxLevel(eventName, 0);
    }

    // Pays at once: after the event's end nothing else would.
    private static void GrantPass(string eventName)
    {
        EventRecorder.SetGoldPassState(eventName, true);
        if (KXEventManager.GetCurrentEventNameInLevel() == eventName)
            KXEventManager.ClaimEventReward(eventName);
        GameRewardHelper.GrantAtHome(TakeOwedRewards(eventName), KXEventManager.OrbLabel, packSaveIdPrefix);
        QVSaveLoad.SavePlayerData();
    }
}
