namespace Zuvivi.Stores;

/// <summary>A pack that can be bought three times in a window; each purchase unlocks a bonus to claim.</summary>
public sealed class LimitCumulativeManager()
    : RecurringOffer<LimitCumulativeManager, LimitCumulativeConfig>(LimitCumulativeConfig.Key, Rhythm, "Icon_LimitCumulative")
{
    public const int MostPurchases = 3;
    private const string SaveId = "LimitCumulative";
    private const string TimesKey = "LimitCumulativeBuyTimes";
    private const string EndKey = "LastBuyLimitCumulativePackEndTime";
    private const string ClaimedKey = "ClaimedRightRewardKey";

    public event Action? OnChangePack;

    public static OfferRhythm Rhythm => new(3, DayOfWeek.Thursday);

    public static int buyTimes => GetLimitCumulativeBuyTimes();

    public List<GiftReward> Bonuses => OfferSave.Goods(GetConfig()?.cumulativeRewards);

    public static int GetLimitCumulativeBuyTimes() => MyEasySave.Load(TimesKey, 0);

    public static void SetLimitCumulativeBuyTimes(int times) => MyEasySave.Save(TimesKey, times);

    public static string GetLastBuyLimitCumulativePackEndTime() => MyEasySave.Load(EndKey);

    public static void SetLastBuyLimitCumulativePackEndTime(string timeStr) => MyEasySave.Save(EndKey, timeStr);

    public static string GetClaimedRightReward() => MyEasySave.Load(ClaimedKey);

    public static void SetClaimedRightReward(string listStr) => MyEasySave.Save(ClaimedKey, listStr);

    public static int GetLeftTimes() => Math.Max(MostPurchases - buyTimes, 0);

    public static List<int> GetRightRewardClaimList() => MyEasySave.LoadJson<List<int>>(ClaimedKey, "The spending offer");

    public static bool CheckIfCanClaim() => GetRightRewardClaimList().Count < buyTimes;

    /// <summary>The bonus isn't part of the pack: it is paid when it is claimed.</summary>
    public PremiumCurrencyPackDefinition? GetPack() =>
        GetConfig() is { } config && GetLeftTimes() > 0 ? OfferSave.Pack(SaveId, config.billingID, OfferSave.Goods(config.rewards)) : null;

    public bool CheckIfNeedReset() =>
        GetLastBuyLimitCumulativePackEndTime() is { Length: > 0 } end && ParseEnd(end).Date != GetCurrentPackEndTime().Date;

    public override void TryShowBtn()
    {
        base.TryShowBtn();
        // The gifts don't hold up a panel that opens.
        if (
            buyTimes > 0
            && !IsOpen
            && !UIManager.IsBusy
            && Game.InAHomeArea
            && Game.GameState == GameStateID.InLevel
            && !Since.IsInDoubt
            && CheckIfCanClaim()
        )
            ClaimAll();
    }

    public void OpenLimitCumulativePanel(bool isAutoOpen, Action? openCall = null)
    {
        if (!IsOpen)
            return;
        openCall?.Invoke();
        if (CheckIfNeedReset())
            ResetLimitCumulativePack();
        OpenPanel("UIPanel_LimitCumulativePack", "LimitCumulativePack", isAutoOpen, Config!.billingID);
    }

    public void ResetLimitCumulativePack()
    {
        using var save = QVSaveLoad.Together();
        ClaimAll();
        SetLimitCumulativeBuyTimes(0);
        SetLastBuyLimitCumulativePackEndTime("");
        SetClaimedRightReward("");
        QVSaveLoad.SavePlayerData();
    }

    /// <summary>Pays a bonus that is unlocked and not yet claimed.</summary>
    public void Claim(int index)
    {
        var (bonuses, claimed) = (Bonuses, GetRightRewardClaimList());
        if (index >= buyTimes || index >= bonuses.Count || claimed.Contains(index))
            return;
        using var save = QVSaveLoad.Together();
        claimed.Add(index);
        SetClaimedRightReward(Json.Write(claimed));
        GameRewardHelper.GrantHere([bonuses[index]], GameRewardHelper.Tip_Event);
        QVSaveLoad.SavePlayerData();
        OnChangePack?.Invoke();
    }

    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!Is(pack, SaveId))
            return;
        // Between windows a late order still earns the bonus that it was bought for.
        if (IsInWindow && CheckIfNeedReset())
            ResetLimitCumulativePack();
        SetLimitCumulativeBuyTimes(buyTimes + 1);
        SetLastBuyLimitCumulativePackEndTime(EndText);
        OnChangePack?.Invoke();
    }

    public Dictionary<string, object?> GetSaveData() =>
        new()
        {
            [TimesKey] = buyTimes,
            [EndKey] = GetLastBuyLimitCumulativePackEndTime(),
            [ClaimedKey] = GetClaimedRightReward(),
        };

    public void ParseSaveData(string? json)
    {
        var section = OfferSave.Section(json);
        section.RestoreInt(TimesKey);
        section.RestoreText(EndKey);
        section.RestoreText(ClaimedKey);
    }

    protected override void ClickIcon() => OpenLimitCumulativePanel(false);

    // Bonuses are paid for, so unclaimed ones of a past window are granted automatically.
    private void ClaimAll()
    {
        for (int i = 0; i < MostPurchases; i++)
            Claim(i);
    }
}
