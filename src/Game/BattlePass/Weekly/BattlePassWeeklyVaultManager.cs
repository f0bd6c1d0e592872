/*
 * Deals trades, sells refreshes and carries out trades for the vault. OnStart must load the two
 * tables first; without trade rows nothing is dealt. CheckIfNewDay and ConfirmRefresh both end in
 * ResetAllData, which draws a list and stores it with its counts and the time. Trade then works on
 * that stored state. A trade's SaveID links it to its count, so it must be unique within a deal.
 */
namespace Zuvivi.BattlePass;

/// <summary>The quest ship's vault: five trades a day, each for board items and a price.</summary>
public sealed partial class BattlePassWeeklyVaultManager : SingletonClass<BattlePassWeeklyVaultManager>
{
    private const int TotalRandomNum = 5;
    /// <summary>
    /// Bounds the draw, since few candidates may not yield enough different trades.
    /// </summary>
    private const int MostAttempts = 1000;
    private const int TimesOfARandomTrade = 3;

    private List<VaultConfigData> allConfigList = [];
    private List<VaultItemConfigData> allItemConfigList = [];

    public void OnStart()
    {
        allConfigList = [.. new ExcelTextDatabase("WeekBpChange").Rows.Select(VaultConfigData.FromRow)];
        allItemConfigList = [.. new ExcelTextDatabase("WeekBpItems").Rows.Select(static row => new VaultItemConfigData(row))];
        CheckIfNewDay();
    }

    /// <summary>Deals new trades once a day. A restart keeps the trades and their counts.</summary>
    public void CheckIfNewDay()
    {
        // Either a deal or a paid refresh today makes the stored trades today's.
        bool isTodays = RefreshPrice.IsToday(MyEasySave.Load(DealtKey)) || RefreshPrice.IsToday(MyEasySave.Load(LastRefreshKey));
        // Today's trades are still dealt anew if the list or the counts are missing, as neither is
        // usable alone.
        if (allConfigList.Count == 0 || isTodays && currentList.Count > 0 && tradeLeftTimesDic.Count > 0)
            return;
        ResetAllData();
        QVAnalyticsHelper.BPWeeklyVault_RefreshVault(true, RefreshText(), false, 0);
    }

    /// <summary>
    /// An unknown trade has 0 left, so Trade turns it away.
    /// </summary>
    public static int TryGetLeftTime(string saveID) => tradeLeftTimesDic.GetValueOrDefault(saveID);

    public static int GetGemCost() => RefreshPrice.After(PaidRefreshesToday);

    public static bool CheckIfCanWatchAD() => !RefreshPrice.IsToday(MyEasySave.Load(LastAdKey));

    /// <summary>Deals new trades for gems, or for a video that was watched.</summary>
    public void ConfirmRefresh(bool watchAD)
    {
        // Held to the end of the method, so the payment and the new trades are stored together.
        using var save = QVSaveLoad.Together();
        int cost = watchAD ? 0 : GetGemCost();
        if (!watchAD && !RefreshPrice.TryPay(cost))
            return;
        // Must come before the new stamp. With 3 refreshes stored yesterday, PaidRefreshesToday is
        // 0 and 1 is saved; stamped first, the old 3 would count as today's and 4 would be saved.
        if (!watchAD)
            MyEasySave.Save(RefreshTimesKey, PaidRefreshesToday + 1);
        // A video has its own stamp, so it uses up the day's video without raising the gem price.
        string refreshed = watchAD ? LastAdKey : LastRefreshKey;
        MyEasySave.Save(refreshed, RefreshPrice.Stamp());
        ResetAllData();
        QVAnalyticsHelper.BPWeeklyVault_RefreshVault(false, RefreshText(), watchAD, cost);
    }

    [Command("vault-reset", "vault-reset: deals new trades in the ship's vault, and forgets today's refreshes")]
    public static void DebugResetAllData()
    {
        // The epoch is never today, so the video is available again and the price starts over.
        string never = TimeUtils.ToUtcTimeStr(TimeUtils.EpochTime);
        MyEasySave.Save(LastRefreshKey, never);
        MyEasySave.Save(LastAdKey, never);
        MyEasySave.Save(RefreshTimesKey, 0);
        Instance.ResetAllData();
    }

    public static void Trade(VaultConfigData trade)
    {
        // Needs an item on each side and a trade left; anything else ends without a message.
        if (trade.item_Change is not [var given, ..] || trade.item_Target is not [var received, ..] || TryGetLeftTime(trade.SaveID) <= 0)
            return;
        var offered = CampStock.Find(given.name);
        var currency = trade.GetCurrency();
        // At least one item is required even for a count of 0, because its name is read below.
        if (offered.Count < Math.Max(given.num, 1))
        {
            Refuse("UI/WeekBP_Change_11");
            return;
        }
        if (currency == CurrencyID.NONE)
            return;
        // All checks come before the first change, so a refused trade costs nothing.
        if (!Currencies.CanAfford(currency, trade.ChangeCostNum))
        {
            Refuse(
                currency switch
                {
                    CurrencyID.Emblems => "TaskResult/LessGold",
                    CurrencyID.Stone => "TaskResult/LessWood",
                    _ => "TaskResult/LessGem",
                }
            );
            return;
        }
        using var save = QVSaveLoad.Together();
        // Read before the items are destroyed, for the analytics event.
        string usedItem = offered[0].Object.Name;
        foreach (var item in offered.Take(given.num))
            item.DestroyDrawnObject();
        Currencies.Charge(currency, trade.ChangeCostNum, "BPWeeklyVaultTrade");
        AudioManager.Play(AudioManager.SFX_Zevi_ItemHitsShip);
        GameRewardHelper.GrantHere(trade.item_Target, "Script/TaskReward");
        // Taken out, lowered and assigned back, because only the setter stores it. The key exists,
        // since the count was found above 0.
        var counts = tradeLeftTimesDic;
        counts[trade.SaveID]--;
        tradeLeftTimesDic = counts;
        QVAnalyticsHelper.BPWeeklyVault_Trade(trade.SaveID, trade.ChangeCost, trade.ChangeCostNum, usedItem, received.name ?? "");
    }

    /// <summary>One fixed trade, then random ones among the items that the camp's power admits.</summary>
    public List<VaultConfigData> GetNewVaultList()
    {
        if (allConfigList.Count == 0)
            return [];
        var row = allConfigList[Globals.RandomInt(0, allConfigList.Count - 1)];
        // The copy gets its rewards parsed from the row's text, and the loaded row stays as it
        // was.
        List<VaultConfigData> trades =
        [
            row with
            {
                item_Change = RewardsDefination.GetRewards(row.ChangeItems!),
                item_Target = RewardsDefination.GetRewards(row.ChangeTarget!),
            },
        ];
        int power = DrawnObject.GetCampZuviviPower();
        var candidates = allItemConfigList.FindAll(item => item.Item_ElfPower <= power);
        // Needs five candidates to start, and ends at five trades or after 1000 attempts. The list
        // can therefore be shorter than five, down to the fixed trade alone.
        for (int attempt = 0; candidates.Count >= TotalRandomNum && attempt < MostAttempts && trades.Count < TotalRandomNum; attempt++)
        {
            if (GetRandomItem(candidates, "") is not { } source)
            {
                MyDebug.LogErrorSp("BPWeeklyVault randomData ERROR");
                break;
            }
            // A failed or repeated draw only uses up an attempt. Repeats must stay out, because
            // ResetAllData keys the counts by SaveID and a duplicate key would throw.
            if (DrawTrade(candidates, source) is { } trade && !trades.Exists(other => other.SaveID == trade.SaveID))
                trades.Add(trade);
        }
        return trades;
    }

    private static void Refuse([Names(ContentKind.Term)] string term) => Toast.ShowTip(LocalizedText.Get(term), InfoTextColorID.Red);

    /// <summary>
    /// Draws by weight; an empty pool name admits all candidates.
    /// </summary>
    private static VaultItemConfigData? GetRandomItem(List<VaultItemConfigData> candidates, string pool) =>
        WeightedDraw.From(candidates.FindAll(item => pool.Length == 0 || item.Item_Pool == pool), static item => item.Item_Weight);

    // One trade in ten leads into the next better pool, and costs gems.
    private static VaultConfigData? DrawTrade(List<VaultItemConfigData> candidates, VaultItemConfigData source)
    {
        // C has no better pool. A leads to B, and other pools lead to C.
        bool isPoolUp = source.Item_Pool != "C" && Globals.RandomInt(0, 9) == 0;
        string pool =
            !isPoolUp ? source.Item_Pool
            : source.Item_Pool == "A" ? "B"
            : "C";
        // No trade if the pool yields nothing or the item would be exchanged for itself; the
        // caller draws again.
        if (GetRandomItem(candidates, pool) is not { } target || target.Random_Items == source.Random_Items)
            return null;
        int value = target.Item_Value;
        // For a target worth 100 and a source worth 60, a better pool costs 30 + 100 - 60 = 70
        // gems. Within a pool the source's value doesn't count: 188 stone (187.5 rounded up) or
        // 600 coins, at even odds.
        var (kind, price) =
            isPoolUp ? ("Gem", (int)Math.Ceiling(value * 0.3m) + value - source.Item_Value)
            : Globals.RandomInt(0, 1) == 1 ? ("Stone", (int)Math.Ceiling(value * 1.875m))
            : ("Coin", value * 6);
        // The SaveID holds both items in order, so the reverse exchange is a different trade. A
        // source worth far more than its target would give a negative price, which becomes 0.
        return new VaultConfigData
        {
            SaveID = $"{source.Random_Items}=>{target.Random_Items}_Random",
            ChangeCost = kind,
            ChangeCostNum = Math.Max(price, 0),
            ChangeTimes = TimesOfARandomTrade,
            item_Change = [new GiftReward(source.Random_Items, 1)],
            item_Target = [new GiftReward(target.Random_Items, 1)],
        };
    }

    /// <summary>
    /// Describes the stored trades, so callers run it after ResetAllData to report the new ones.
    /// </summary>
    private static string RefreshText() =>
        string.Concat(
            currentList.Select(static trade =>
                $"{trade.item_Change.FirstOrDefault().name} + {trade.ChangeCost}*{trade.ChangeCostNum} => {trade.item_Target.FirstOrDefault().name} \n "
            )
        );

    private void ResetAllData()
    {
        // With nothing to deal, the old trades, counts and stamp stay, and CheckIfNewDay can try
        // again.
        if (GetNewVaultList() is not { Count: > 0 } trades)
            return;
        currentList = trades;
        // Replaces all counts, so none survive from the previous deal.
        tradeLeftTimesDic = trades.ToDictionary(static trade => trade.SaveID, static trade => trade.ChangeTimes);
        MyEasySave.Save(DealtKey, RefreshPrice.Stamp());
    }
}
