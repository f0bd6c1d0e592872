namespace Zuvivi.Goals;

// The free unlimited work of a new player's first two days.
public sealed partial class FreshmanRewardSystem
{
    [Names(ContentKind.Item)]
    internal const string EnergyItem = "Elf_Energy_3";
    private const int EnergyDays = 2;
    private const int MinutesUntilPush = 10;

    public int _collectEnergyDays => Stored.GetNewPlayerInfinityEnergy_AcquireDayNum();

    public int getInfinityCount => Stored.GetNewPlayerInfinityEnergy_TodayAcquireNum();

    public bool IsEnergyNeverCollected => _collectEnergyDays == 0 && getInfinityCount == 0;

    /// <summary>On the first day the lesson that gives it may still come. It follows a won level, and whoever plays none gets the gift without it.</summary>
    private bool AwaitsItsLesson =>
        IsEnergyNeverCollected
        && InnerMetrics.FirstSession.IsToday()
        && UI_TutorManager.Instance is { IsNewPlayer: true } lessons
        && lessons.IsPending(TutorStep.Tip_FreshMan);

    /// <summary>The offer is open: until the first collection, and after it on the unlock day and the next.</summary>
    public bool hasEnergyReward =>
        !AwaitsItsLesson && (IsEnergyNeverCollected || WindowEnd > TimeUtils.UtcNow.Date && !IsUsedUpInTheFuture);

    public bool hasEnergyToCollect => hasEnergyReward && (IsEnergyNeverCollected || !IsToday());

    private DateTime _lastCollectedInfinityEnergyDate => Stored.GetNewPlayerInfinityEnergy_LastAcquireTime();

    private bool IsWindowUnset => Stored.GetUnlockInfinityEnergyDate().Year <= TimeUtils.EpochTime.Year;

    // Both days were collected, and then the clock was set back to before the window.
    private bool IsUsedUpInTheFuture => _collectEnergyDays >= EnergyDays && WindowEnd > TimeUtils.UtcNow.Date.AddDays(EnergyDays);

    // Opened on a wrong date, the window begins when the date was set right; a used one never begins anew.
    private DateTime WindowEnd =>
        (
            _collectEnergyDays >= EnergyDays ? Stored.GetUnlockInfinityEnergyDate() : Since.Real(Stored.GetUnlockInfinityEnergyDate())
        ).Date.AddDays(EnergyDays);

    /// <summary>Today's was collected.</summary>
    public bool IsToday() => !IsEnergyNeverCollected && !Since.IsNewDay(_lastCollectedInfinityEnergyDate);

    public void UpdateCollectDays()
    {
        if (getInfinityCount == 1)
            Stored.SetNewPlayerInfinityEnergy_AcquireDayNum(_collectEnergyDays + 1);
    }

    public int GetEnergyRewardADCount() =>
        getInfinityCount switch
        {
            <= 1 => 0,
            <= 3 => 1,
            _ => 2,
        };

    /// <summary>Days left of the window; all of them before it is opened.</summary>
    public int GetRemainDays() => IsWindowUnset ? EnergyDays : (WindowEnd - TimeUtils.UtcNow.Date).Days;

    /// <summary>Opens the window, if no lesson has.</summary>
    public void OpenEnergyWindow()
    {
        if (IsWindowUnset)
            SetAndSaveUnlockInfinityEnergyDate(TimeUtils.UtcNow);
    }

    public bool CheckIfCanGetTomorrow() => IsWindowUnset || WindowEnd > TimeUtils.UtcNow.Date.AddDays(1);

    /// <summary>Ten minutes have passed since the first and only collection.</summary>
    public bool CheckFreshManGetState() =>
        getInfinityCount == 1
        && _collectEnergyDays == 1
        && _lastCollectedInfinityEnergyDate > TimeUtils.EpochTime
        && _lastCollectedInfinityEnergyDate.AddMinutes(MinutesUntilPush) <= TimeUtils.UtcNow;

    public void SetAndSaveUnlockInfinityEnergyDate(DateTime time) => Stored.SetUnlockInfinityEnergyDate(time);

    public bool GetADShopPushedState() => Stored.GetADShopPushedState();

    public void SetADShopPushedState(bool flag) => Stored.SetADShopPushedState(flag);

    /// <summary>Grants the unlimited work; false when nothing was granted.</summary>
    public bool CollectedNow()
    {
        if (!hasEnergyToCollect)
            return false;
        using var save = QVSaveLoad.Together();
        var item = MatchObjectDefinition.GetDefinition(EnergyItem);
        if (item is not null)
        {
            ElfInfinityEnergy.Instance.AddInfinityTime((int)MathF.Ceiling(item.Strength));
            AudioManager.Play(AudioManager.SFX_VictoryChest_TapCollect);
        }
        QVAnalyticsHelper.Freshman_Collected10ElfEnergy(_collectEnergyDays + 1, getInfinityCount + 1);
        if (_collectEnergyDays < EnergyDays)
        {
            Stored.SetNewPlayerInfinityEnergy_TodayAcquireNum(1);
            Stored.SetFreshManEnergyADNum(0);
        }
        UpdateCollectDays();
        Stored.SetNewPlayerInfinityEnergy_LastAcquireTime(TimeUtils.UtcNow);
        Stored.SetNewPlayerInfinityEnergy_OnlineSecond(0);
        CommonUISystem.RefreshDailyActivityPip();
        return item is not null;
    }

    /// <summary>The show shop greets once, ten minutes after the first collection. A new player who has made the second one meanwhile has waited for longer.</summary>
    public bool IsShowShopDue => !GetADShopPushedState() && (CheckFreshManGetState() || _collectEnergyDays > 1 && IsFreshman);

    public static void OpenShowShop() => UIManager.Show(new UIPanelData_DailyActivity(true, UIPanel_DailyActivity.ShopTab));
}
