namespace Zuvivi.Goals;

// The calendar of passes, the rule for the next quest, and the two reward tracks.
public sealed partial class DailyQuestManager
{
    public const int QuestsPerPass = 14;

    private const string VipPackId = "Unique_DailyQuest_BuyVip";

    [Names(ContentKind.Term)]
    private const string RewardLabel = "Script/Event_OrbRewardsLabel";

    private static readonly DateTime newVerStartTime_NewVer = new(2023, 2, 27, 0, 0, 0, DateTimeKind.Utc);
    private static readonly DateTime newVerStartTime_VaultVer = new(2023, 7, 3, 0, 0, 0, DateTimeKind.Utc);

    private readonly List<DailyRewardData> allRewardData = [];
    private readonly Dictionary<string, DailyRewardData> rewardDataById = [];

    private static bool IsVaultVersion => TimeUtils.UtcNow >= newVerStartTime_VaultVer;
    private DateTime LastRefresh => Since.Real(quest.lastRefreshTime);
    private DateTime MidnightAfterCompletion => ReceiveOverOneDay() ? TimeUtils.UtcNow.Date : Since.NextDay;

    public static DateTime GetNewVerStartTime() => IsVaultVersion ? newVerStartTime_VaultVer : newVerStartTime_NewVer;

    public static int GetDurationDays() => IsVaultVersion ? 14 : 20;

    public static DateTime GetFirstDayOfThisDuration()
    {
        int days = DaysSinceStart(TimeUtils.UtcNow);
        return GetNewVerStartTime().AddDays(days < 0 ? 0 : days - days % GetDurationDays());
    }

    public static void SetPackDef() =>
        _ = new PremiumCurrencyPackDefinition(VipPackId, "56", 0, new List<BundleItem>(), "weekBP")
        {
            ProductType = PackProductType.Consumable,
        };

    public static PremiumCurrencyPackDefinition? GetPackDef() => PremiumCurrencyPackDefinition.GetDefinition(VipPackId);

    public void CheckNewVersion() => quest.isStartNewVerion |= TimeUtils.UtcNow >= GetNewVerStartTime();

    /// <summary>Another pass runs than when the current quest was chosen. After a wrong clock it may be an earlier one.</summary>
    public bool IsNewBp() => PassAt(quest.lastRefreshTime) != PassAt(TimeUtils.UtcNow);

    /// <summary>The end of the pass; in the classic mode the end of the quest.</summary>
    public DateTime GetNextRefreshTime() =>
        IsWeekly ? GetFirstDayOfThisDuration().AddDays(GetDurationDays()) : LastRefresh.AddHours(TolmiraAppConfig.ZEVI_REFRESH_TIME);

    /// <summary>A new quest is due. Never while the date is in doubt: a clock that is ahead would end the pass.</summary>
    public bool ShouldRefresh()
    {
        if (Since.IsInDoubt)
            return false;
        if (!IsWeekly)
            return TimeUtils.IsEpochTime(quest.lastRefreshTime) || TimeUtils.UtcNow > GetNextRefreshTime();
        return IsNewBp() || !CurrentDurationAllOver() && !HasQuest && ReceiveOverOneDay();
    }

    public TimeSpan GetTimeRemaining() => GetNextRefreshTime() - TimeUtils.UtcNow;

    public string GetTimeRemainingFormatted() => UIUtil.GetFormatTime(GetTimeRemaining()).SpaceUnits();

    /// <summary>The time until the next quest may start; negative when there is nothing to wait for.</summary>
    public TimeSpan GetNextQuestStartTime() => IsOpenQuest ? TimeSpan.MinValue : EndOfWait() - TimeUtils.UtcNow;

    /// <summary>The elapsed part of the wait for the next quest.</summary>
    public float GetFractionOfTimeLeft()
    {
        var start = IsWeekly ? Since.Real(quest.lastCompleteTime) : LastRefresh;
        return TimeUtils.UtcNow < start || EndOfWait() <= start ? 1 : (float)((TimeUtils.UtcNow - start) / (EndOfWait() - start));
    }

    public int GetCompleteCount() => quest.completeIds.Count;

    public bool CurrentDurationAllOver() => GetCompleteCount() >= QuestsPerPass;

    public bool ReceiveOverOneDay() => Since.IsNewDay(quest.lastCompleteTime);

    /// <summary>False once today's wish is met, or all of the pass are.</summary>
    public bool TakesItemsToday => HasQuest || !IsEnabled() || ShouldRefresh();

    public bool GetIsBuyVip() => quest.isVip;

    public List<GiftReward> GetFreeRewardList() => Tracks()?.Free.rewardList ?? [];

    public List<GiftReward> GetVipRewardList() => Tracks()?.Vip.rewardList ?? [];

    /// <summary>The id of the pair of tracks that follows a pair.</summary>
    public string GetNewRewardListId(string previous)
    {
        var before = previous.Split('-') is { Length: >= 2 } ids ? ids : ["", ""];
        if (RowAfter("free", before[0]) is { } free && RowAfter("vip", before[1]) is { } vip)
            return $"{free}-{vip}";
        MyDebug.LogErrorSp("Excel Error! this excel is DailyRewards ");
        return "";
    }

    /// <summary>Unlocks the VIP track of this pass and pays the steps that were reached before.</summary>
    public void BuyVip()
    {
        // A purchase that is delivered after its pass has ended is for the new pass, whose start would clear it.
        if (IsWeekly && IsNewBp())
        {
            // A wish that is already met belongs to the old pass, and would hold up the new one.
            itemsInFlight = 0;
            PayOwedReward();
            TryRefresh();
        }
        // A mail may bring the track to a player who has it.
        if (quest.isVip)
            return;
        using var save = QVSaveLoad.Together();
        quest.isVip = true;
        if (GetCompleteCount() == 0)
            return;
        GameRewardHelper.GrantAtHome([.. GetVipRewardList().Take(GetCompleteCount())], RewardLabel);
        QVAnalyticsHelper.TrackSimpleEvent("BuyDailyQuestBP");
    }

    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (pack.SaveID == VipPackId)
            BuyVip();
    }

    private static int PassAt(DateTime time) => DaysSinceStart(time) is >= 0 and var days ? days / GetDurationDays() : -1;

    private static int DaysSinceStart(DateTime time) => (time.Date - GetNewVerStartTime()).Days;

    private DateTime EndOfWait() => IsWeekly && !CurrentDurationAllOver() ? MidnightAfterCompletion : GetNextRefreshTime();

    private void RollPassOver()
    {
        bool isUsed = quest.completeIds.Count > 0;
        string? resumed = LeftRuns.Change(
            "WeekBP_Left",
            $"{PassAt(quest.lastRefreshTime)}",
            Json.Write(new LeftPass(quest.isVip && isUsed, quest.completeIds, quest.rewardListId)),
            $"{PassAt(TimeUtils.UtcNow)}"
        );
        // A VIP track that hasn't paid anything goes on: it came by mail before the ship did, or in the old pass's last moments.
        quest.isVip &= quest.completeIds.Count == 0;
        (quest.lastCompleteIds, quest.completeIds) = (quest.completeIds, []);
        quest.lastRewardListId = quest.rewardListId;
        quest.rewardListId = GetNewRewardListId(quest.lastRewardListId);
        if (resumed is null || Json.Read<LeftPass>(resumed) is not { Completed: { } completed, Rewards: { } rewards } pass)
            return;
        quest.isVip |= pass.IsVip;
        (quest.completeIds, quest.rewardListId) = (completed, rewards);
    }

    private void PayTrackStep(int step)
    {
        List<GiftReward> rewards = [.. GetFreeRewardList().Skip(step).Take(1), .. GetVipRewardList().Skip(step).Take(quest.isVip ? 1 : 0)];
        // A VIP purchase may close a pass while the player is in a level.
        GameRewardHelper.GrantAtHome(rewards, RewardLabel, options: GrantOptions.AtOnce);
    }

    private (DailyRewardData Free, DailyRewardData Vip)? Tracks()
    {
        if (Named(quest.rewardListId) is null)
            quest.rewardListId = GetNewRewardListId(quest.rewardListId.Length == 0 ? quest.lastRewardListId : quest.rewardListId);
        return Named(quest.rewardListId);

        (DailyRewardData, DailyRewardData)? Named(string id) =>
            id.Split('-') is [var first, var second, ..]
            && rewardDataById.TryGetValue(first, out var free)
            && rewardDataById.TryGetValue(second, out var vip)
                ? (free, vip)
                : null;
    }

    private string? RowAfter(string group, string id)
    {
        var rows = allRewardData.FindAll(row => row.rewardGroup == group);
        return rows.Count == 0 ? null : rows[(rows.FindIndex(row => row.rewardId == id) + 1) % rows.Count].rewardId;
    }

    private sealed record LeftPass(bool IsVip, List<string>? Completed, string? Rewards);

    private void LoadRewardExcel()
    {
        allRewardData.Clear();
        rewardDataById.Clear();
        foreach (var data in new ExcelTextDatabase("DailyRewards").Rows.Select(static row => new DailyRewardData(row)))
            if (rewardDataById.TryAdd(data.rewardId, data))
                allRewardData.Add(data);
    }
}
