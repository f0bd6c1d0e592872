using Zuvivi.Tests.Ads;

namespace Zuvivi.Tests.Goals;

public sealed class QuestShipTests : ShipTest
{
    [Test]
    public void TheShipTakesItsWishPaysOnceAndWishesAgainAfterMidnight()
    {
        Assert.That(DailyQuestManager.GetShip(), Is.Null);
        WinFirstLevel();
        string wish = Quests.GetRequestItemTemplate();
        game.Run($"place {wish} 6");
        int left = CampStock.Count(wish) - Quests.GetRequestItemCount();
        game.Click(OpenShip().submitCtrl.Object);
        Quests.CollectAvailableItemsFromCamp();
        game.Until(() => !Quests.HasQuest);
        Seconds(3);
        game = game.Restart(kill: true);
        Assert.That((CampStock.Count(wish), Quests.GetCompleteCount(), Quests.HasQuest), Is.EqualTo((left, 1, false)));
        Assert.That(InOrbs("Magic_Coin_3_Root"), Is.EqualTo(1));
        Assert.That(
            DrawnObject.GetDefObject(DailyQuestManager.ShipTemplate)!.Select(static ship => ship.m_root.Position.X),
            Is.EqualTo(new[] { 0f })
        );
        PassTime("+1d");
        Assert.That(Quests.GetRequestItemTemplate(), Is.Not.EqualTo(wish));
    }

    [Test]
    public void TheFirstClickGivesAlsoWhileTheTextThatSpeaksOfItShows()
    {
        WinFirstLevel();
        game.Run($"place {Quests.GetRequestItemTemplate()} 6");
        var give = OpenShip().submitCtrl.Object;
        game.Run("lesson Tip_WeekBattlePass_2; wait 1");
        game.Click(give);
        Assert.That(
            (UI_TutorManager.Instance.IsTutoring(), Quests.GetCountOfRequestedItemAvailableInCamp() < 6),
            Is.EqualTo((false, true))
        );
    }

    [Test]
    public void WhatTheShipSaysCanStillBeReadAfterTheTextOverIt()
    {
        WinFirstLevel();
        var speech = OpenShip().Object.Find("Talk")!;
        game.Run("lesson Tip_WeekBattlePass_2; wait 7");
        game.Host.Hand.Tap(new Vector2(700, 150));
        game.Run("wait 2");
        Assert.That((UI_TutorManager.Instance.IsTutoring(), speech.Active), Is.EqualTo((false, true)));
        game.Run("wait 4");
        Assert.That(speech.Active, Is.False);
    }

    [Test]
    public void WhatTheLastClickHasToldDoesNotLieOverTheNextQuestion()
    {
        WinFirstLevel();
        foreach (var item in DrawnObject.GetDefObject(Quests.GetRequestItemTemplate())?.ToArray() ?? [])
            item.Object.Destroy();
        var ship = OpenShip();
        game.Run("wait 1");
        game.Click(ship.submitCtrl.Object);
        string told = LocalizedText.Get("Script/WeekBattlePass_6");
        Assert.That(Toast.IsShowing(told), Is.True);
        game.Run("wait 0.6");
        game.Click(ship.btn_Refresh);
        game.Run("wait 0.5");
        Assert.That((UIManager.GetCurrentActiveUI() != ship, Toast.IsShowing(told)), Is.EqualTo((true, false)));
    }

    [Test]
    public void AClickOnTheNewWishMarkerHitsTheShip()
    {
        WinFirstLevel();
        var ship = DailyQuestManager.GetShip()!;
        var marker = new Vector2(ship.X + 1.15f, ship.Y + 2.7f);
        game.Until(() => Globals.GetObjectsUnderWorldPoint(marker.X, marker.Y).Contains(ship));
        Quests.OnQuestPopupOpen();
        Seconds(0.2f);
        Assert.That(Globals.GetObjectsUnderWorldPoint(marker.X, marker.Y), Does.Not.Contain(ship));
    }

    [Test]
    public void ACrashWhileItemsFlyStillPays()
    {
        WinFirstLevel();
        game.Run($"place {Quests.GetRequestItemTemplate()} 6");
        Quests.OnQuestPopupOpen();
        LookAt(DailyQuestManager.GetShip()!);
        game.Click(DailyQuestManager.GetShip()!.Get<Component_DailyQuest_Ship>()!.progressPopup!.giveNowButton.Object);
        Assert.That((Quests.GetRemainingItemCount(), Quests.GetCollectedItemCount()), Is.EqualTo((0, 0)));
        game = game.Restart(kill: true);
        Seconds(3);
        Assert.That((Quests.GetCompleteCount(), InOrbs("Magic_Coin_3_Root")), Is.EqualTo((1, 1)));
    }

    [Test]
    public void TheVipTrackPaysEarlierStepsOnceAndEndsWithThePass()
    {
        WinFirstLevel();
        game.Run("wishes 2");
        int gems = Amount(CurrencyID.Premium);
        Quests.OnPaySuccess(DailyQuestManager.GetPackDef()!);
        Quests.BuyVip();
        Assert.That((Amount(CurrencyID.Premium) - gems, InOrbs("Elf_Treant_0")), Is.EqualTo((30, 3)));
        game.Run("wishes 1");
        Assert.That(Amount(CurrencyID.Premium) - gems, Is.EqualTo(60));
        RestartAfter(days: 14);
        Assert.That((Quests.GetIsBuyVip(), Quests.GetCompleteCount(), Quests.quest.rewardListId), Is.EqualTo((false, 0, "free2-vip2")));
        Assert.That(Quests.GetNewRewardListId("free3-gone"), Is.EqualTo("free1-vip1"));
    }

    [Test]
    public void ReRollsCostMoreWithinADay()
    {
        WinFirstLevel();
        Have(CurrencyID.Premium, 135);
        var prices = new List<int>();
        for (int i = 0; i < 7; i++)
        {
            string before = Quests.GetRequestItemTemplate();
            prices.Add(Quests.GetGemCost());
            Quests.CompleteRefresh(watchedAD: false);
            Assert.That(Quests.GetRequestItemTemplate(), Is.Not.EqualTo(before));
        }
        Assert.That(prices, Is.EqualTo(new[] { 5, 10, 15, 20, 25, 30, 30 }));
        Assert.That(Amount(CurrencyID.Premium), Is.Zero);
        PassTime("+1d");
        Assert.That(Quests.GetGemCost(), Is.EqualTo(5));
    }

    [Test]
    public void TheVipTrackIsBoughtWithVouchersFromThePanel()
    {
        // It costs the five vouchers of the start and those of three more days.
        for (int day = 0; day < 3; day++)
            PassTime("+1d");
        WinFirstLevel();
        UIPanel_TestUserPanel.CompleteDailyQuest();
        WaitForLanding();
        Assert.That((Quests.GetCompleteCount(), Quests.HasQuest), Is.EqualTo((13, true)));
        int gems = Amount(CurrencyID.Premium);
        game.Click(OpenShip().btn_vip_Green.Object);
        game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        game.Until(() => Quests.GetIsBuyVip());
        game = game.Restart(kill: true);
        Assert.That((Quests.GetIsBuyVip(), Amount(CurrencyID.Premium) - gems, InOrbs("Elf_Treant_0")), Is.EqualTo((true, 7 * 30, 6 * 3)));
    }

    [TestCase(false)]
    [TestCase(true)]
    public void AVipPurchaseDeliveredAfterThePassEndedCountsForTheNewPass(bool itemsStillFly)
    {
        WinFirstLevel();
        if (itemsStillFly)
        {
            game.Run($"place {Quests.GetRequestItemTemplate()} 6");
            Quests.CollectAvailableItemsFromCamp();
        }
        Quests.quest.lastRefreshTime -= TimeSpan.FromDays(14);
        Quests.OnPaySuccess(DailyQuestManager.GetPackDef()!);
        Seconds(3);
        Assert.That(
            (Quests.GetIsBuyVip(), Quests.GetCompleteCount(), InOrbs("Magic_Coin_3_Root")),
            Is.EqualTo((true, 0, itemsStillFly ? 1 : 0))
        );
    }

    [TestCase(0)]
    [TestCase(4)]
    [TestCase(10)]
    public void EveryPassHasFourteenDifferentWishes(int levelsWon) =>
        Assert.That(
            new ExcelTextDatabase("DailyQuests").Rows.Count(row => new DailyQuestData(row).levelRange.Contains(levelsWon)),
            Is.AtLeast(DailyQuestManager.QuestsPerPass)
        );

    [Test]
    public void AShowPaysForOneNewWishAndOneNewVaultADay()
    {
        WinFirstLevel();
        string wish = Quests.GetRequestItemTemplate();
        var panel = OpenShip();
        RefreshByShow(panel.btn_Refresh);
        Assert.That(
            (Quests.GetRequestItemTemplate() != wish, Quests.GetIfWatchedAdToday(), Quests.GetGemCost()),
            Is.EqualTo((true, true, 5))
        );
        Assert.That(game.Panel<PopupUIBase>(), Is.SameAs(panel));
        Quests.CompleteQuest();
        WaitForLanding();
        game.Click(OpenShip().submitCtrl.Object);
        RefreshByShow(game.Panel<UIPanel_BattlePass_Weekly_Vault>().btn_Refresh.Object);
        Assert.That((BattlePassWeeklyVaultManager.CheckIfCanWatchAD(), BattlePassWeeklyVaultManager.GetGemCost()), Is.EqualTo((false, 5)));
        game.Panel<UIPanel_BattlePass_Weekly_Vault>();

        void RefreshByShow(SceneObject button)
        {
            game.Click(button);
            game.Click(game.Panel<UIPanel_GenericConfirmPurchase>().Object.Find("Container/Window/Buttons/Video"));
            game.WatchShow();
            Seconds(2);
        }
    }

    [Test]
    public void TheShipTellsItsWishOnceADayAfterTheFifthMergeAtHome()
    {
        WinFirstLevel();
        Assert.That(Component_TimedShopMenu.IsEnabled, Is.True);
        Assert.That(OpensAfterTheFifthMerge(), Is.True);
        game = game.Restart();
        Assert.That(OpensAfterTheFifthMerge(), Is.False);
        game = game.Restart(TimeSpan.FromDays(1));
        Assert.That(OpensAfterTheFifthMerge(), Is.True);

        bool OpensAfterTheFifthMerge()
        {
            AutoPanelManager.Instance.IsSilenced = true;
            Seconds(2);
            UIManager.Instance!.CycleAll(isUseTween: false);
            AutoPanelManager.totalMergeCounts_WeekBP = 4;
            AutoPanelManager.Instance.Greetings =
            [
                .. AutoPanelManager.Instance.Greetings.Where(static row => row.Key == AutoPanelManager.WeeklyBp_AutoShowKey),
            ];
            AutoPanelManager.Instance.IsSilenced = false;
            game.Run("wait 20");
            Assert.That(Quests.dailyQuestPanel, Is.Null);
            game.Run("place Mushroom_1 3; merge 3; wait 5");
            return Quests.dailyQuestPanel is not null;
        }
    }

    [Test]
    public void TheClassicModePaysARucksack()
    {
        WinFirstLevel();
        Quests.quest.isStartNewVerion = false;
        Quests.quest.activeQuestInfo!.bonusChance = 100;
        Quests.CompleteQuest();
        Seconds(3);
        foreach (string bag in new[] { "QuestGiver_Rucksack", "QuestGiver_Rucksack_Bonus" })
            Assert.That(DrawnObject.GetDefObject(bag), Has.Count.EqualTo(1));
        Assert.That(
            (DrawnObject.GetDefObject("QuestGiver_Rucksack")![0].CustomLootBundle.Count, DailyQuestManager.GetShip()!.Renderer!.Enabled),
            Is.EqualTo((1, false))
        );
    }

    [Test]
    public void TheVaultTradesAndKeepsItsCountsUntilTheNextDay()
    {
        WinFirstLevel();
        Quests.CompleteQuest();
        WaitForLanding();
        var trade = BattlePassWeeklyVaultManager.currentList[0];
        var (given, received) = (trade.item_Change[0], trade.item_Target[0]);
        game.Run($"place {given.name} {given.num}");
        Have(trade.GetCurrency(), trade.ChangeCostNum);
        int stock = CampStock.Count(given.name);
        game.Click(OpenShip().submitCtrl.Object);
        game.Click(game.Panel<UIPanel_BattlePass_Weekly_Vault>().Object.GetBelow<UI_BattlePass_Weekly_Vault>()!.btn_Trade.Object);
        game = game.Restart(kill: true);
        Assert.That(
            (BattlePassWeeklyVaultManager.currentList.Count, BattlePassWeeklyVaultManager.TryGetLeftTime(trade.SaveID)),
            Is.EqualTo((5, 0))
        );
        Assert.That(
            (CampStock.Count(given.name), Amount(trade.GetCurrency()), InOrbs(received.name!)),
            Is.EqualTo((stock - given.num, 0, 1))
        );
        PassTime("+1d");
        Assert.That(BattlePassWeeklyVaultManager.TryGetLeftTime(BattlePassWeeklyVaultManager.currentList[0].SaveID), Is.EqualTo(1));
    }

    [TestCase(10, 0)]
    [TestCase(40, 0, Description = "the hand was on its way already")]
    [TestCase(70, 1)]
    public void WhereATradeIsSoldOutTheNextClickIsNotForTheOneThatMovesUp(int framesBetween, int traded)
    {
        WinFirstLevel();
        Quests.CompleteQuest();
        WaitForLanding();
        var trades = BattlePassWeeklyVaultManager.currentList;
        foreach (var trade in trades)
        {
            game.Run($"place {trade.item_Change[0].name} {trade.item_Change[0].num}");
            Have(trade.GetCurrency(), 5000);
        }
        game.Click(OpenShip().submitCtrl.Object);
        var button = game.Panel<UIPanel_BattlePass_Weekly_Vault>().Object.GetBelow<UI_BattlePass_Weekly_Vault>()!.btn_Trade.Object;
        game.Host.Hand.Tap(button);
        game.Host.Frames(framesBetween);
        game.Host.Hand.Tap(button);
        game.Host.Frames(5);
        Assert.That(
            trades.ConvertAll(trade => trade.ChangeTimes - BattlePassWeeklyVaultManager.TryGetLeftTime(trade.SaveID)),
            Is.EqualTo((int[])[1, traded, 0, 0, 0])
        );
    }

    [Test]
    public void ThePlinthGivesAChestEvery23Hours()
    {
        Assert.That(ChestsAfterATap(), Is.Zero);
        WinFirstLevel();
        Assert.That(ChestsAfterATap(), Is.EqualTo(1));
        game = game.Restart(TimeSpan.FromHours(22.9), kill: true);
        Assert.That(ChestsAfterATap(), Is.EqualTo(1));
        PassTime("+1h");
        Assert.That(ChestsAfterATap(), Is.EqualTo(2));
    }

    [Test]
    public void TheViewFollowsThePlinthsChestToTheLand()
    {
        WinFirstLevel();
        var plinth = DrawnObject.GetDefObject(QVDailyChestsManager.DailyChestTemplateName)!.Single();
        var view = CameraManager.Instance!;
        view.CenterOn(plinth);
        Seconds(1);
        Tap(plinth);
        Seconds(4);
        var chest = DrawnObject.GetDefObject("Chest_Daily_1")!.Single();
        Assert.That(Vector2.Distance(view.Position2D, Globals.Vec2(chest.DrawnCenter)), Is.LessThan(0.1f));
    }

    [Test]
    public void OnAFullBoardThePlinthsChestComesInABubble()
    {
        WinFirstLevel();
        while (!Board.Instance!.BoardTooFullFor("Chest_Daily_1"))
            Globals.JumpDropToFreeMetaCell(DrawnObject.Create("Stone_Brick_4_Root")!);
        Assert.That((ChestsAfterATap(), InOrbs("Chest_Daily_1")), Is.EqualTo((0, 1)));
        game = game.Restart(kill: true);
        Assert.That(InOrbs("Chest_Daily_1"), Is.EqualTo(1));
    }

    [Test]
    public void APassThatAWrongClockEndedComesBackWithItsVipTrack()
    {
        WinFirstLevel();
        game.Run("wishes 2");
        Quests.OnPaySuccess(DailyQuestManager.GetPackDef()!);
        foreach (string wrong in (string[])["+20d", "+20d", "-80d"])
        {
            PassTime(wrong);
            Assert.That((Quests.GetIsBuyVip(), Quests.GetCompleteCount()), Is.EqualTo((false, 0)));
        }
        PassTime("+40d");
        Assert.That((Quests.GetIsBuyVip(), Quests.GetCompleteCount()), Is.EqualTo((true, 2)));
    }

    [Test]
    public void AClockSetBackBlocksWishChestAndTasksForADayAtMost()
    {
        WinFirstLevel();
        Quests.CompleteQuest();
        DailyTaskMgr.Instance.ReceiveFinalReward();
        QVDailyChestsManager.TryClaimChest();
        RestartAfter(days: -40);
        Assert.That(QVDailyChestsManager.IsDailyChestUnlocked(), Is.False);
        PassTime("+1d");
        Assert.That(
            (Quests.HasQuest, QVDailyChestsManager.IsDailyChestUnlocked(), DailyTaskMgr.GetFinalRewardTodayIsGet()),
            Is.EqualTo((true, true, false))
        );
    }

    [Test]
    public void NothingCountsDownWhileTheDateIsInDoubt()
    {
        WinFirstLevel();
        Quests.CompleteQuest();
        QVDailyChestsManager.TryClaimChest();
        Seconds(1);
        Assert.That(Meters(), Is.EqualTo(2));
        game = game.Restart(TimeSpan.FromDays(-30));
        Seconds(1);
        Assert.That(Meters(), Is.Zero);
        game.Panel<Component_ModalDialog2ButtonPlain>().MainButtonPressed();
        Seconds(5);
        Assert.That(Meters(), Is.EqualTo(1), "the date is a new one for the ship, but the chest's wait goes on");

        static int Meters() =>
            World
                .Current.FindAll<Component_ProgressMeterRider>()
                .Count(static meter => meter.Object.Name.StartsWith("WorldUI_Slider_Wait", StringComparison.Ordinal));
    }

    [Test]
    public void AClockThatIsAMonthAheadEndsThePassOnlyOnceTheDateIsConfirmed()
    {
        WinFirstLevel();
        Quests.CompleteQuest();
        game = game.Restart(TimeSpan.FromDays(28));
        Seconds(4);
        Assert.That(Quests.GetCompleteCount(), Is.EqualTo(1));
        game.Panel<Component_ModalDialog2ButtonPlain>().MainButtonPressed();
        Seconds(20);
        Assert.That(Quests.GetCompleteCount(), Is.Zero);
    }

    private UIPanel_BattlePass_Weekly OpenShip()
    {
        Tap(DailyQuestManager.GetShip()!);
        return game.Panel<UIPanel_BattlePass_Weekly>();
    }

    private int ChestsAfterATap()
    {
        Seconds(0.5f);
        Tap(DrawnObject.GetDefObject(QVDailyChestsManager.DailyChestTemplateName)!.Single());
        Seconds(3);
        return DrawnObject.GetDefObject("Chest_Daily_1")?.Count ?? 0;
    }

    private void LookAt(DrawnObject item)
    {
        UIManager.Instance!.CycleAll(isUseTween: false);
        game.Run($"focus {item.GetTemplateName}");
        Seconds(2);
    }

    private void Tap(DrawnObject item)
    {
        LookAt(item);
        game.Host.Hand.Tap(item.DrawnCenter);
    }
}
