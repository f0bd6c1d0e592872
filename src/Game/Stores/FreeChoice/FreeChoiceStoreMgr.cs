namespace Zuvivi.Stores;

/// <summary>The weekly store whose packs the player fills, open from Wednesday to Sunday.</summary>
public sealed class FreeChoiceStoreMgr : SingletonClass<FreeChoiceStoreMgr>
{
    private const int StoredSlots = 5;

    private readonly Dictionary<int, List<GiftReward>> selectItems = [];
    private List<FreeChoiceStoreCfgData> configs = [];
    private List<FreeChoiceStoreCfgData> configs_New_928 = [];
    private List<FreeChoiceStorePoolData> pools = [];
    private FreeChoiceStoreCfgData? curConfig;
    private bool isParseRemoteCfg;
    private bool hasSendEvent;
    private DateTime lastReadDay = TimeUtils.UtcNow.Date;

    /// <summary>The slot whose choice panel is open.</summary>
    public int CurSelectIndex { get; set; }

    private static ShopRecorder Record => ShopRecorder.Instance;

    public static int GetBuyTimes(int slot) => Record.Get_FreeChoiceStore_BuyTimes().ElementAtOrDefault(slot);

    public bool CheckActivityIsOpen() => GetCfgData() is not null;

    /// <summary>Reads the configuration, and resets the counts in a new week.</summary>
    public void BringUpToDate()
    {
        ParseRemoteCfg();
        if (GetCfgData() is null)
            return;
        if (TimeUtils.GetMondayDateSameWeek(Since.Real(Record.Get_FreeChoiceStore_StartTime())) < TimeUtils.GetMondayDateNow())
        {
            Record.Set_FreeChoiceStore_StartTime(TimeUtils.UtcNow);
            Record.Set_FreeChoiceStore_BuyTimes([.. new int[StoredSlots]]);
        }
        if (!hasSendEvent)
            QVAnalyticsHelper.FreeChoiceStore("unlock");
        hasSendEvent = true;
    }

    /// <summary>The configuration in force, if any.</summary>
    public FreeChoiceStoreCfgData? GetCfgData() =>
        curConfig = curConfig?.MeetCondition() == true ? curConfig : configs.Find(static config => config.MeetCondition());

    public FreeChoiceStorePoolData? GetPool(string groupId) => pools.FindLast(pool => pool.GroupId == groupId);

    public FreeChoiceStoreCardData? GetCardData(int slot) => GetCfgData()?.StoreCardDataDict.GetValueOrDefault(slot + 1);

    public bool IsOnSale(int slot) => GetBuyTimes(slot) < GetCardData(slot)?.limit;

    /// <summary>It isn't sold out.</summary>
    public bool HasLeft => Enumerable.Range(0, StoredSlots).Any(IsOnSale);

    public List<GiftReward> GetSelectItems(int slot) => selectItems.TryGetValue(slot, out var chosen) ? chosen : selectItems[slot] = [];

    public void ClearSelectItems(int slot) => GetSelectItems(slot).Clear();

    /// <returns>False if the reward isn't chosen yet and the choice is full.</returns>
    public bool TryAddOrRemoveSelectItems(int slot, string name, int count)
    {
        var (chosen, reward) = (GetSelectItems(slot), new GiftReward(name, count));
        if (chosen.Remove(reward))
            return true;
        if (GetCardData(slot) is not { } card || chosen.Count >= card.itemAmount)
            return false;
        chosen.Add(reward);
        return true;
    }

    public string GetRemainTimeStr() =>
        GetCfgData() is null
            ? "0s"
            : UIUtil.GetFormatTime(TimeUtils.GetNextTargetWeekDayFromNow(DayOfWeek.Monday) - TimeUtils.UtcNow).SpaceUnits();

    /// <summary>Starts a slot's purchase. The choice is saved first, for an order that is delivered after a restart.</summary>
    public void Buy(int slot)
    {
        if (!IsOnSale(slot) || GetCardData(slot) is not { } card || GetSelectItems(slot).Count != card.itemAmount)
            return;
        using (QVSaveLoad.Together())
            Record.Set_FreeChoiceStore_Order(
                card.saveId,
                string.Join(';', GetSelectItems(slot).Select(reward => FormattableString.Invariant($"{reward.name},{reward.num}")))
            );
        Billing.TryMakePurchase(card.packDef);
    }

    /// <summary>Counts the purchase and grants the choice, also when the store has closed meanwhile.</summary>
    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        try
        {
            Deliver(pack.SaveID);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "FreeChoiceStore buy error:" + pack.SaveID);
        }
    }

    /// <summary>Puts the configurations of the remote value in use, if there are any.</summary>
    public void ReplaceConfigsByNew()
    {
        if (configs_New_928.Count > 0)
            configs = configs_New_928;
    }

    // The saved order alone is enough to grant the choice: its card may be missing in a run without remote values.
    private void Deliver(string saveId)
    {
        ParseRemoteCfg();
        var card = configs
            .Prepend(curConfig)
            .SelectMany(config => config?.StoreCardDataDict.Values.ToList() ?? [])
            .FirstOrDefault(each => each.saveId == saveId);
        var rewards = GameUtil.GetGiftRewards(Record.Get_FreeChoiceStore_Order(saveId));
        if (card is null && rewards.Count == 0)
            return;
        if (card is not null)
        {
            int slot = card.level - 1;
            CountPurchase(slot);
            if (rewards.Count == 0)
                rewards.AddRange(GetSelectItems(slot));
            ClearSelectItems(slot);
        }
        Record.Set_FreeChoiceStore_Order(saveId, "");
        GameRewardHelper.GrantAtHome(rewards, "Misc/Shop", "FreeChoiceStore");
        QVAnalyticsHelper.FreeChoiceStore("buy", saveId, rewards);
        PackManager.RefreshGiftCenter();
    }

    private void CountPurchase(int slot)
    {
        // The weekly reset must come before the count.
        BringUpToDate();
        var counts = Record.Get_FreeChoiceStore_BuyTimes();
        if (slot < counts.Count)
            counts[slot]++;
        Record.Set_FreeChoiceStore_BuyTimes(counts);
    }

    // Tries until both values have come. A bad one is reported once and keeps the store closed.
    private void ParseRemoteCfg()
    {
        // Once a day the value is read again: a game that is left running finds the next weekend.
        var today = TimeUtils.UtcNow.Date;
        if (lastReadDay != default && today != lastReadDay && RemoteConfig.Instance.Refresh(RemoteConfig.FreeChoiceStore_New_928))
            isParseRemoteCfg = false;
        lastReadDay = today;
        if (
            isParseRemoteCfg
            || RemoteConfig.Instance.TryGetRemoteConfig(RemoteConfig.FreeChoiceStore_New_928) is not { Length: > 0 } configText
            || RemoteConfig.Instance.TryGetRemoteConfig(RemoteConfig.FreeChoiceStorePool) is not { Length: > 0 } poolText
        )
            return;
        isParseRemoteCfg = true;
        if (RemoteValue.Parse<FreeChoiceStorePools>(RemoteConfig.FreeChoiceStorePool, poolText) is not { } read)
            return;
        (pools, configs_New_928) = (
            read,
            RemoteValue.Parse<FreeChoiceStoreConfigs>(RemoteConfig.FreeChoiceStore_New_928, configText) ?? []
        );
        configs_New_928.ForEach(config => config.CreatePacks());
        ReplaceConfigsByNew();
    }
}
