using static Zuvivi.Stores.PaymentCardListMgr;

namespace Zuvivi.Tests.App;

/// <summary>What can be had once a day or after a wait, and what is paid for a time.</summary>
/// <remarks>
/// These save moments too, and a wrong clock can't cost or pay anything by them: offers that end (their goods aren't paid yet), what was
/// reported or greeted, the seconds between two shows (the day's number binds), the newcomers' two days of work, and gem passes of the
/// first versions, which nobody can buy. A wonder's taps wait like the energy. What runs for a week or a month stands in
/// <see cref="ClockTests.RunsThatAWrongClockHasEndedGoOnWithWhatWasPaid"/>, and in the tests of passes, merge challenge and spending.
/// </remarks>
internal static class TimedFeatures
{
    private const string ShowKey = "AD_OfThisTest";
    private const string TreeKey = "TreeOfThisTest";
    private const string Friend = "n1";
    private const string Event = "Bees";
    private const string Pack = "PackOfThisTest";
    private const string Countdown = "CountdownOfThisTest";

    // Each tells whether it paid.
    private static readonly (string Name, Func<bool> Take)[] features =
    [
        ("daily chest", static () => QVDailyChestsManager.TryClaimChest() is not null),
        ("sign-in", static () =>
            Changes(static () => UtilRecorder.Instance.GetNewPlayer7Day_SignInDayNum(), FreshmanRewardSystem.Instance.SignInNow)
        ),
        ("gem card", static () =>
            Changes(
                static () => Currencies.Premium,
                static () => PaymentCardListMgr.Instance.Collect(PaymentCardType.GemMonthly, "Misc/Shop")
            )
        ),
        ("daily tasks", static () =>
        {
            DailyTaskMgr.Instance.BringUpToDate();
            var task = DailyTaskMgr.Instance.GetTaskCardData()[0];
            return Changes(task.GetTimesDoneSoFar, () => task.SatisfyCount(99));
        }),
        ("ship's free change", static () =>
        {
            bool isFree = !Game.DailyQuestManager!.GetIfWatchedAdToday();
            if (isFree)
                Game.DailyQuestManager.CompleteRefresh(watchedAD: true);
            return isFree;
        }),
        ("vault's free trades", static () =>
        {
            bool isFree = BattlePassWeeklyVaultManager.CheckIfCanWatchAD();
            if (isFree)
                BattlePassWeeklyVaultManager.Instance.ConfirmRefresh(watchAD: true);
            return isFree;
        }),
        ("limited show", static () =>
        {
            bool isFree = AdManager.JustifyCanWatchADNow(ShowKey, TimeSpan.FromSeconds(1), dailyMaximum: 1);
            if (isFree)
                AdManager.SaveAD_DateTimeAndWatchTimes(ShowKey);
            return isFree;
        }),
        ("show shop", static () =>
        {
            var shop = ADShopSystem.Instance;
            shop.RefreshData(false);
            var task = shop.adShopTaskDict!.Values.First();
            bool isFree = task.todayTotalCollectTimes == 0;
            task.todayTotalCollectTimes = 1;
            shop.SaveData();
            return isFree;
        }),
        ("goods of the day", static () =>
            IsRenewed(
                nameof(Component_TimedShopMenu),
                Component_TimedShopMenu.RefreshOnDayChange,
                Component_TimedShopMenu.GetLastTimeShopRefreshTime
            )
        ),
        ("coin shop's limits", static () =>
            IsRenewed(nameof(Component_ShopMenu), Component_ShopMenu.RefreshDailyLimits, static () =>
                ShopSaveManager.lastChestShopRefreshTime ?? ""
            )
        ),
        ("coin shop's free goods", static () =>
        {
            var row = FreeGood;
            bool isFree = Component_ShopMenu.TryCheckCountdownTimeOver(ShopSaveManager.GetSaveDataForChestShopTimeDefinition(row)!, row);
            if (isFree)
                ShopSaveManager.ShopChestBuyTimeItem(row);
            return isFree;
        }),
        ("wheel's first price", static () =>
        {
            EventCoinManager.Instance.ParseSaveData(MyEasySave.Load(nameof(EventCoinManager)));
            EventCoinManager.Instance.CheckNextDay();
            bool isCheap = EventCoinManager.Instance.coinDrawTimes == 0;
            if (isCheap)
                EventCoinManager.Instance.SetNormalReward(EventCoinManager.Instance.drawTimes + 1, DrawWheelType.Coin);
            MyEasySave.Save(nameof(EventCoinManager), EventCoinManager.Instance.GetSaveData());
            return isCheap;
        }),
        ("mystery box's show", static () =>
        {
            bool isFree = !MysteryBoxMgr.Instance.HasWatchedAdToday;
            if (isFree)
                MysteryBoxMgr.Instance.SetWatchADTime(TimeUtils.UtcNow);
            return isFree;
        }),
        ("victory chest", static () =>
        {
            var slot = VictoryChestManager.chestsInventory[0];
            bool isReady = slot.IsUnlocking() && slot.IsReady();
            if (isReady || !slot.IsNotEmpty())
                (slot.m_chestTemplateName, slot.m_hasStartedUnlocking) = ("Victory_Chest_T1", false);
            if (!slot.m_hasStartedUnlocking && VictoryChestManager.CanStartUnlocking())
                VictoryChestManager.StartUnlocking(0);
            return isReady;
        }),
        ("season tree", static () =>
        {
            bool isReady = LeafTreeKeeper.CheckTimeTreeReward(MyEasySave.Load(TreeKey, DateTime.MinValue));
            if (isReady)
                MyEasySave.Save(TreeKey, Since.Now);
            return isReady;
        }),
        ("friend's gift", static () =>
        {
            bool wasSent = false;
            FirestoreSocialDataManager.Instance.RequestBatchHandleGift(2, [Friend], (_, _, count) => wasSent = count > 0);
            NorvikSdk.ReceiveGoods();
            return wasSent;
        }),
        ("older friends' gift", static () =>
        {
            string uid = FriendsSystem.Instance.GetCoraluneUser_UID();
            bool isFree = !FriendsData_Friend.HasSendGiftToday(uid);
            if (isFree)
                FriendsSystem.Instance.SendGift(uid, null);
            return isFree;
        }),
        ("lucky bag", static () =>
        {
            bool isFree = EventLuckyBagManager.GetCost(Event, EventLuckyBagManager.FreeBag) == 0;
            if (isFree)
                EventRecorder.SetKXEventLuckyBagCard01CollectTime(Event, Since.Now.AddHours(3));
            return isFree;
        }),
        ("offer that was declined for the day", static () =>
        {
            bool isOffered = !HalloweenPackManager.IsMutedToday;
            HalloweenPackManager.IsMutedToday = true;
            return isOffered;
        }),
        ("pack that is sold once a day", static () =>
        {
            bool isOnSale = !ShopSaveManager.IsBuyToday(Pack, DateTime.UnixEpoch);
            if (isOnSale)
                ShopSaveManager.PurchaseNow(Pack);
            return isOnSale;
        }),
        ("three-day pack's next reward", static () =>
        {
            var pack = SuperValue3DayPackManager.Instance;
            bool isDue = SuperValue3DayPackManager.IsRewardDue(2, pack.GetLastReceiveTime());
            if (isDue)
                pack.ReceivePack();
            return isDue;
        }),
        ("month's calendar", static () =>
        {
            var calendar = LoginRewardSystem_New.Instance;
            calendar.RefreshLoginRewardData();
            bool isFree = !Since.IsInDoubt && !calendar.IsTodayCollectedNormal();
            if (isFree)
                calendar.SetCurrentRewardIndexCollected(calendar.currentRewardIndex);
            return isFree;
        }),
        ("kite", static () =>
        {
            bool isFirst = FlyADSystem.TodayWatchCount == 0;
            if (isFirst)
                FlyADSystem.OnWatchGardenADCB();
            return isFirst;
        }),
        ("day's first level", static () =>
        {
            bool isFirst = MMHelper.IsTodayDailyFirstLevel();
            if (isFirst)
                MMHelper.SetTodayDailyFirstTime();
            return isFirst;
        }),
        ("voucher", static () => IsRenewed("vouchers of this test", static () => { }, static () => $"{NorvikSdk.Own!.HeldVouchers}")),
        ("countdown on the board", static () =>
        {
            var timers = QVServices.GetTimerService;
            bool isOver = timers.GetTimer(Countdown) is not { Status: EnumTimerStatus.STARTED };
            if (isOver)
            {
                timers.RemoveTimer(Countdown);
                timers.AddTimer(new TimerData(Countdown, default, 3600), true);
            }
            return isOver;
        }),
        ("energy", static () =>
        {
            Currencies.Energy = 0;
            return Changes(static () => Currencies.Energy, Currencies.UpdateEnergyFromAppointment);
        }),
    ];

    private static ShopMenu_ItemDefinition FreeGood =>
        Component_ShopMenu
            .MenuItemDefinitionsPerTag.Values.SelectMany(static rows => rows)
            .First(static row => row.intervalHours is > 0 and <= 24);

    public static IEnumerable<string> Names => features.Select(static feature => feature.Name);

    /// <summary>Opens them all in a new garden.</summary>
    public static void Open(RunningGame game)
    {
        game.Run("finish 1; open E; place Zuvivi_Grass_4_Root; wait 3; close; wait 1");
        game.Until(() => Game.DailyQuestManager!.HasQuest);
        PaymentCardListMgr.Instance.ActiveCard(PaymentCardType.GemMonthly);
        game.Run("close; wait 1");
        ShopSaveManager.ShopTimeCountdownItems.Add(new() { m_templateId = FreeGood.TemplateName });
        FirestoreSocialDataManager.Instance.RequestAcceptFriend(Friend, null);
    }

    /// <summary>Takes all that is there, and tells what it was.</summary>
    public static List<string> TakeAll()
    {
        using (QVSaveLoad.Together())
            return [.. features.Where(static feature => feature.Take()).Select(static feature => feature.Name)];
    }

    public static TimeSpan[] BuyPeriods()
    {
        InfiniteEnergySystem.AddInfiniteEnergyOneTime(3 * TimeStamp.k_SECONDS_IN_DAY);
        ElfInfinityEnergy.Instance.AddInfinityTime(3 * TimeStamp.k_SECONDS_IN_DAY);
        return PeriodsLeft();
    }

    public static TimeSpan[] PeriodsLeft() =>
        [
            InfiniteEnergySystem.GetRemainTime(),
            ElfInfinityEnergy.Instance.GetInfinityTimeLeft(),
            PaymentCardListMgr.Instance.GetTimeLeft(PaymentCardType.GemMonthly),
        ];

    // The game may have renewed it by itself, at its start.
    private static bool IsRenewed(string key, Action renew, Func<string> renewedAt)
    {
        renew();
        bool isNew = MyEasySave.Load(key) != renewedAt();
        MyEasySave.Save(key, renewedAt());
        return isNew;
    }

    private static bool Changes<T>(Func<T> value, Action act)
    {
        var before = value();
        act();
        return !Equals(before, value());
    }
}
