using System.Globalization;

namespace Zuvivi.Stores;

/// <summary>Pays gems for the stars earned in all, row by row, and a second reward for each row once the fund level's ticket is bought.</summary>
public sealed partial class StarFundManager : SingletonClass<StarFundManager>
{
    public const string ConfigExcelPath = "StarFundConfig";

    private const string LevelKey = "ES_SF_LV";
    private const string VipKey = "ES_SF_VIP";
    private const string OpenedKey = "ES_SF_PU";
    private const string AutoOpenKey = "ES_SF_PULV";
    private const string ClaimKey = "ES_SF_RE";
    private const string SaveIdPrefix = "starfund";
    private const int NoLevel = -1;
    private const float FinishDelay = 0.3f;

    // Players from before this day start at the level that fits their stars.
    private static readonly DateTime introduced = new(2023, 6, 14, 0, 0, 0, DateTimeKind.Utc);

    private readonly Dictionary<int, List<StarFundConfigData>> rowsByLevel = [];
    private List<StarFundConfigData>? allRows;
    private bool fromPopup;

    /// <summary>Loads on demand, since a restore or an open order may come before the managers start.</summary>
    public List<StarFundConfigData> allConfigList => allRows ?? LoadExcel();

    /// <summary>Stars that testers have added.</summary>
    public int debugNum { get; private set; }

    public int StarNum => LevelDataManager.TotalStarsEarned + debugNum;

    public int FundLevel
    {
        get => MyEasySave.Load(LevelKey, NoLevel);
        private set => MyEasySave.Save(LevelKey, value);
    }

    public bool HasVip
    {
        get => MyEasySave.Load(VipKey, false);
        private set => MyEasySave.Save(VipKey, value);
    }

    public IReadOnlyList<StarFundConfigData> CurrentConfigList => GetTargetConfig(FundLevel);

    private static UI_GoalContainer? Tally => CommonUISystem.Instance?.mainPanel.OrNone()?.GoalContainer;

    private static bool WasOpened => MyEasySave.Load(OpenedKey, false);

    private bool IsLevelFinished => CurrentConfigList is [.., var last] && IsClaimed(last, vip: false);

    private bool IsNextLevelReached => GetTargetConfig(FundLevel + 1) is [var first, ..] && first.starNum <= StarNum;

    private static int AutoOpenLevel
    {
        get => MyEasySave.Load(AutoOpenKey, 0);
        set => MyEasySave.Save(AutoOpenKey, value);
    }

    public void OnStart() => LoadExcel();

    public List<StarFundConfigData> LoadExcel()
    {
        rowsByLevel.Clear();
        return allRows = [
            .. new ExcelTextDatabase(ConfigExcelPath)
                .Rows.Where(static row => row["ID"].HasValue)
                .Select(static row => new StarFundConfigData(row)),
        ];
    }

    public IReadOnlyList<StarFundConfigData> GetTargetConfig(int level) => rowsByLevel.GetValueOrDefault(level) ?? CollectRows(level);

    public void OnUpdatePer1s() => RefreshRedPoint();

    public void RefreshRedPoint() => Tally?.SetStarFundRedPoint(IfHasRewardToClaim());

    public void SetStarFundPopup(bool wasOpened) => MyEasySave.Save(OpenedKey, wasOpened);

    /// <summary>A bubble points at the HUD's star tally until the panel was opened once.</summary>
    public void RefreshStarFundPopup()
    {
        // Panels that pay stars show the tally before them.
        Tally?.StarTally_Popup!.SetActive(!WasOpened && !UIManager.HasUI);
        RefreshRedPoint();
    }

    public void OnClickStarButton()
    {
        // What the player opens himself must not open once more by itself.
        TrySetLevel();
        RememberAutoPop();
        OpenPanel(ShowUIType.AddFirst);
        QVAnalyticsHelper.TrackSimpleEventSp("StarFund_ClickOpen");
    }

    public void TrySetLevel()
    {
        if (FundLevel == NoLevel)
            FundLevel =
                InnerMetrics.FirstSession.ConvertUtcTime() >= introduced
                    ? 0
                    : StarNum switch
                    {
                        > 800 => 2,
                        > 300 => 1,
                        _ => 0,
                    };
    }

    /// <summary>The number of rows that the stars reach.</summary>
    public int GetReachedLevel() => CurrentConfigList.TakeWhile(row => row.starNum <= StarNum).Count();

    /// <summary>How far the stars are on the way to the first row that they don't exceed.</summary>
    public float GetCurrentLevelPercent()
    {
        int before = 0;
        foreach (var row in CurrentConfigList)
        {
            if (row.starNum >= StarNum)
                return (float)(StarNum - before) / Math.Max(1, row.starNum - before);
            before = row.starNum;
        }
        return 0;
    }

    public bool IsClaimed(StarFundConfigData row, bool vip) => MyEasySave.Load(ClaimKey + row.RewardKey(vip), false);

    public bool CanClaim(StarFundConfigData row, bool vip) => row.starNum <= StarNum && (!vip || HasVip) && !IsClaimed(row, vip);

    public bool IfHasRewardToClaim()
    {
        var rows = CurrentConfigList;
        for (int i = 0; i < rows.Count; i++)
            if (CanClaim(rows[i], vip: false) || CanClaim(rows[i], vip: true))
                return true;
        return false;
    }

    public int GetCurrentLevelTotalGem() => CurrentConfigList.Sum(static row => row.freeGemNum + row.paidGemNum);

    public int GetCurrentLevelTotalPaidGem() => CurrentConfigList.Sum(static row => row.paidGemNum);

    public bool GetMaxStarInThisLevel() => CurrentConfigList is [.., var last] && StarNum >= last.starNum;

    public PremiumCurrencyPackDefinition GetStarFundPackDef(int level) =>
        PremiumCurrencyPackDefinition.CreatePackDefAndSumGems(SaveIdPrefix + level, level is 1 or 2 ? "68" : "58", [], "starFundBP", 0);

    public void TryBuyVIPTicket(bool fromPopup)
    {
        this.fromPopup = fromPopup;
        if (Game.CanMakePurchase && !HasVip)
            Billing.TryMakePurchase(GetStarFundPackDef(FundLevel));
    }

    /// <summary>Identifies the ticket by its save id, so that it also counts when it is delivered after a restart.</summary>
    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (
            !pack.SaveID.StartsWith(SaveIdPrefix, StringComparison.Ordinal)
            || !int.TryParse(pack.SaveID.AsSpan(SaveIdPrefix.Length), CultureInfo.InvariantCulture, out int level)
        )
            return;
        QVAnalyticsHelper.StarFund_BuyVIP(level, fromPopup);
        if (level < FundLevel)
        {
            // The fund level ended while the order was open.
            Pay(GetTargetConfig(level), (row, vip) => vip && !IsClaimed(row, vip));
            return;
        }
        HasVip = true;
        if (fromPopup)
            TryGetAllRewards();
        else
            OpenPanel(ShowUIType.RefreshSame);
    }

    public void TryGetAllRewards()
    {
        Pay(CurrentConfigList, CanClaim);
        RefreshRedPoint();
        CheckIfFinish();
    }

    /// <summary>After the last free reward: a last offer of the ticket, or the next fund level.</summary>
    public void CheckIfFinish()
    {
        if (!IsLevelFinished)
            return;
        int level = FundLevel;
        bool isTicketLeft = !HasVip && !IsClaimed(CurrentConfigList[^1], vip: true);
        bool offersTicket = isTicketLeft && Billing.MayOffer(GetStarFundPackDef(level));
        // Who can't pay the ticket yet keeps it on sale until the next level has something to give.
        if (isTicketLeft && !offersTicket && !IsNextLevelReached)
            return;
        UIManager.Instance?.CloseAllUI(progressCB: true);
        DelayInvoke.DelayDo(
            () =>
            {
                // A second check within the delay must not skip a level.
                if (FundLevel != level)
                    return;
                if (offersTicket && !HasVip)
                    UIManager.Instance?.OpenUIPanel(UIPanel_StarFundPopup.Panel);
                else
                    SetNextLevel();
            },
            FinishDelay
        );
    }

    public void SetNextLevel()
    {
        using (QVSaveLoad.Together())
        {
            // A ticket that arrived after the last free claim has not paid yet.
            Pay(CurrentConfigList, CanClaim);
            FundLevel++;
            HasVip = false;
            AutoOpenLevel = GetReachedLevel();
            QVSaveLoad.SavePlayerData();
        }
        OpenPanel(ShowUIType.RefreshSame);
    }

    /// <summary>A new row is reached, and holds something to take.</summary>
    public bool ShouldAutoPop() =>
        Game.InAHomeArea && (AutoOpenLevel < GetReachedLevel() && IfHasRewardToClaim() || IsLevelFinished && IsNextLevelReached);

    public void ResetAll()
    {
        (FundLevel, HasVip, AutoOpenLevel, debugNum) = (NoLevel, false, 0, 0);
        foreach (var (row, vip) in Rewards(allConfigList))
            SetClaimed(row, vip, false);
        SetStarFundPopup(false);
        RefreshStarFundPopup();
    }

    public void DebugGainStar(int stars = 999) => debugNum += stars;

    private static void OpenPanel(ShowUIType showType) => UIManager.Instance?.OpenUIPanel(UIPanel_StarFund.Panel, UILayer.Normal, showType);

    private static IEnumerable<(StarFundConfigData Row, bool Vip)> Rewards(IEnumerable<StarFundConfigData> rows) =>
        rows.SelectMany(static row => new[] { (row, false), (row, true) });

    private static void SetClaimed(StarFundConfigData row, bool vip, bool claimed) =>
        MyEasySave.Save(ClaimKey + row.RewardKey(vip), claimed);

    private static void Pay(IEnumerable<StarFundConfigData> rows, Func<StarFundConfigData, bool, bool> isDue)
    {
        using var save = QVSaveLoad.Together();
        int gems = 0;
        foreach (var (row, vip) in Rewards(rows).Where(reward => isDue(reward.Row, reward.Vip)))
        {
            gems += vip ? row.paidGemNum : row.freeGemNum;
            SetClaimed(row, vip, true);
            QVAnalyticsHelper.StarFund_GetReward(UExt.Int32(row.ID), row.starNum, vip);
        }
        if (gems == 0)
            return;
        GameRewardHelper.GrantHere([new GiftReward("gems", gems)], GameRewardHelper.Tip_Common);
        QVSaveLoad.SavePlayerData();
    }

    private List<StarFundConfigData> CollectRows(int level) => rowsByLevel[level] = allConfigList.FindAll(row => row.level == level);

    /// <summary>Opens the panel by itself, once for each number of rows reached.</summary>
    public void AutoPop()
    {
        OpenPanel(ShowUIType.AddLast);
        QVAnalyticsHelper.TrackSimpleEventSp("StarFund_AutoPopup");
    }

    internal void RememberAutoPop() => AutoOpenLevel = GetReachedLevel();
}
