using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Cloud;

/// <summary>Gifts that are limited by the day or by number, each taken as its feature gives it, as often as it gives it.</summary>
internal static class LimitedGifts
{
    private const int MostTries = 20;
    private const string NotesKey = "Test_LimitedGifts";

    private static readonly (string Name, Func<RunningGame, bool> Take)[] all =
    [
        ("theatre gift", static _ => TakeTheatreGift()),
        ("free chest", TakeFreeChest),
        ("kite", static _ => CatchKite()),
        ("show for energy", static _ => WatchForEnergy()),
        ("sign-in", static _ => SignIn()),
        ("unlimited energy", static _ => FreshmanRewardSystem.Instance.CollectedNow()),
        ("task prize", static _ => TakeTaskPrize()),
        ("chest on the plinth", static _ => QVDailyChestsManager.TryClaimChest() is not null),
    ];

    /// <summary>Takes all that can be had, and spends the vouchers. Returns what the garden has got so far, as it knows itself.</summary>
    public static List<string> TakeAll(RunningGame game, int day)
    {
        // Not claimed in time: its prizes come by mail.
        if (MergeChallengeManager.Instance is { IsPlayable: true, currentScore: 0 })
            game.Run("challenge-score 25; wait 1; close");
        var taken = MyEasySave.LoadJson<List<string>>(NotesKey, "The test");
        foreach (var (name, take) in all)
        {
            int count = 0;
            while (count < MostTries && take(game))
                count++;
            if (count == 0)
                continue;
            taken.Add($"day {day}: {count} {name}");
            MyEasySave.Save(NotesKey, Json.Write(taken));
            Game.AutoSaveIfInLevel();
        }
        for (int i = 0; i < MostTries && (BuyPack(game) || TakeMail(game)); i++)
            game.Run("wait 1; close");
        return
        [
            .. taken,
            $"{InnerMetrics.NumPurchasesMade} packs",
            .. MailUtil
                .GetEmails()
                .Where(static mail => mail.received)
                .Select(static mail =>
                    $"mail {mail.title}: {string.Join(", ", mail.gift.Select(static gift => $"{gift.num} {gift.name}"))}"
                ),
        ];
    }

    private static bool TakeTheatreGift()
    {
        var shop = ADShopSystem.Instance;
        shop.RefreshData(false);
        if (shop.adShopTaskDict!.Values.FirstOrDefault(static task => !task.IsUsedUp) is not { } task)
            return false;
        task.todayTotalWatchADTimes += task.needwatchTimes;
        UI_ADShop_Item.TryGiveReward(task.taskKey);
        return true;
    }

    private static bool TakeFreeChest(RunningGame game)
    {
        UIManager.Instance!.OpenUIPanel(Component_ModalVictoryChestRoom.Panel);
        var card = game.Panel<Component_ModalVictoryChestRoom>().freeChest;
        bool isWaiting = !UI_ChestRoom_Item_AD.Day.todayIsCollected;
        UI_ChestRoom_Item_AD.Day.todayWatchTimes = 3;
        card.TryGiveRewardOrRefresh();
        game.Run("close");
        return isWaiting;
    }

    private static bool CatchKite()
    {
        FlyADSystem.RefreshGardenData();
        if (FlyADSystem.TodayWatchCount >= FlyADSystem.Instance.flyADData_InGarden!.limitCountOneDay)
            return false;
        FlyADSystem.OnWatchGardenADCB();
        return true;
    }

    private static bool WatchForEnergy()
    {
        if (!AdManager.JustifyCanWatchADNow_BySpecialCondition(AdManager.ADTag.Energy))
            return false;
        AdManager.SaveAD_DateTimeAndWatchTimes(nameof(AdManager.ADTag.Energy));
        return true;
    }

    private static bool SignIn()
    {
        var newcomers = FreshmanRewardSystem.Instance;
        LoginRewardSystem.Instance.BringUpToDate();
        if (!newcomers.IsFreshman)
            return SignInForTheMonth();
        if (newcomers.IsSignInToday)
            return false;
        newcomers.SignInNow();
        return newcomers.IsSignInToday;
    }

    private static bool SignInForTheMonth()
    {
        var month = LoginRewardSystem_New.Instance;
        month.RefreshLoginRewardData();
        int days = month.totalSignDays;
        if (!month.IsTodayCollectedNormal())
            month.SetCurrentRewardIndexCollected(month.currentRewardIndex);
        return month.totalSignDays > days;
    }

    private static bool TakeTaskPrize()
    {
        DailyTaskMgr.Instance.BringUpToDate();
        if (DailyTaskMgr.GetFinalRewardTodayIsGet())
            return false;
        DailyTaskMgr.Instance.ReceiveFinalReward();
        return true;
    }

    /// <summary>One voucher comes each day, and goes at once.</summary>
    private static bool BuyPack(RunningGame game)
    {
        int held = NorvikSdk.Own!.HeldVouchers;
        if (held == 0)
            return false;
        Billing.TryMakePurchase(PremiumCurrencyPackDefinition.CreatePackDefAndSumGems("test_pack", "49", (List<GiftReward>)[], "test", 5));
        game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        game.Run("wait 2; close");
        return NorvikSdk.Own.HeldVouchers < held;
    }

    private static bool TakeMail(RunningGame game)
    {
        Mail_User.Instance.Request();
        game.Until(static () => Mail_User.Instance.is_SyncData);
        if (MailUtil.GetEmails().Find(static mail => mail.IsNotReceive()) is not { } mail)
            return false;
        MailUtil.SetReceived(mail);
        game.Run("wait 1; close");
        return MailRecorder.Instance.IsClaimed(mail.ID());
    }
}
