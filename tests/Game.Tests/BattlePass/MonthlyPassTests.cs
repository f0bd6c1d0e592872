using Zuvivi.Tests.App;
using Zuvivi.Tests.Playing;
using Zuvivi.Tests.Tutorial;

namespace Zuvivi.Tests.BattlePass;

public sealed class MonthlyPassTests : SavedGameTest
{
    private static readonly DateTime march10 = new(2027, 3, 10, 12, 0, 0, DateTimeKind.Utc);

    private RunningGame game = null!;

    private static BattlePassActivity Pass => BattlePassActivity.Instance;

    private static float Buff(BuffImproveID kind) => BuffImproveManager.Instance.GetBuffValue(kind);

    [TearDown]
    public void End() => game.Dispose();

    [Test]
    public void TheButtonOfAFinishedPassFollowsTheLanguage()
    {
        Start();
        game.Run("pass 30; wait 2; close; wait 1");
        LanguageManager.PlayerSelectedNewLanguage("Deutsch");
        CommonUISystem.Refresh_ByChangeLanguage();
        Assert.That(BattlePassSystem.Instance!.progressLabel!.Text, Is.EqualTo("Geschafft!"));
    }

    [Test]
    public void AreaDOpensThePassAndAClaimPaysOnceDespiteAKill()
    {
        Start(opensAreaD: false);
        Assert.That(BattlePassSystem.IsSystemEnabled(), Is.False);
        game.Run("vouchers 5; open D; heal; wait 4; close; clear items; pass 0 39; place PlainGrass 3; wait 1; merge 3");
        game.Until(static () => Pass.GetCurrentLevel() == 1);
        game.Run("wait 2; close");
        Assert.That(BattlePassSystem.Instance!.progressLabel!.Text, Is.EqualTo(Pass.UITimesProgress).And.EndWith("/50"));

        OpenPanel();
        game.Click(Control("Level1/Free/Collect"));
        game.Panel<UIPanel_GoldPassCard>();
        Assert.That(
            (Pass.ReceiveNormal(1), Pass.ReceivePay(1), Pass.ReceiveNormal(2)),
            Is.EqualTo(((RewardItem?)null, (RewardItem?)null, (RewardItem?)null))
        );

        Restart(kill: true);
        game.Run("wait 5");
        Assert.That((Pass.GetCurrentLevel(), Pass.CanReceiveCount(), InOrbs("Dreamflower_2")), Is.EqualTo((1, 0, 1)));
    }

    [TestCase(37, 1, 0, 38)]
    [TestCase(39, 1, 1, 0)]
    [TestCase(38, 4, 1, 2)]
    public void ActionsAtHomeCountAlsoWhenTheGameEndsWhileTheirStarsFly(int done, int stars, int level, int progress)
    {
        Start();
        game.Run($"pass 0 {done}; clear items; place PlainGrass 3; wait 1");
        int before = Pass.TimesDoneSoFar;
        for (int star = 0; star < stars; star++)
            GameActionHandler.RegisterAction(GameActionTypeID.Match, DrawnObject.GetDefObject("PlainGrass")![0]);
        Assert.That(Pass.TimesDoneSoFar, Is.EqualTo(before));
        Restart();
        game.Run("wait 2");
        Assert.That((Pass.GetCurrentLevel(), Pass.TimesDoneSoFar), Is.EqualTo((level, progress)));
    }

    [TestCase(2, false)]
    [TestCase(15, true)]
    public void AKillTakesBackAMergeTogetherWithItsCount(int secondsLater, bool isSaved)
    {
        Start();
        game.Run("pass 0 0; clear items; place PlainGrass 3; wait 1");
        Game.CurrentLevel!.SaveInNextFrame();
        game.Host.Frames(2);
        var before = State();
        game.Run($"merge 3; wait {secondsLater}");
        var after = State();
        Assert.That(after.Counted, Is.GreaterThan(before.Counted));
        Restart(kill: true);
        game.Run("wait 2");
        Assert.That((State().Grass < before.Grass, State().Counted), Is.EqualTo((isSaved, isSaved ? after.Counted : before.Counted)));

        static (int Grass, int Counted) State() => (DrawnObject.GetDefObject("PlainGrass")?.Count ?? 0, Pass.TimesDoneSoFar);
    }

    [Test]
    public void AFallenStarIsEarnedOnceHoweverOftenTheGameStarts()
    {
        Start();
        game.Run("pass 14; place Fallen_Star_1 1; wait 3");
        Assert.That((Pass.GetCurrentLevel(), Pass.TimesDoneSoFar), Is.EqualTo((14, 1)));
        Restart();
        game.Run("wait 2");
        Assert.That((Pass.GetCurrentLevel(), Pass.TimesDoneSoFar), Is.EqualTo((14, 1)));
    }

    [Test]
    public void TheGoldPassIsBoughtAndItsBuffsEndWithTheMonth()
    {
        StartWithVouchers(march10);
        game.Run("pass 10");
        OpenPanel();
        game.Click(Control("Side/GoldPass"));
        game.Click(Control("Window/Buy"));
        game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        game.Until(static () => Pass.IsPayGoldPass);
        Assert.That(Pass.ReceivePay(10), Is.TypeOf<RewardItemBuff>());

        Restart(kill: true);
        Assert.That(Enum.GetValues<BuffImproveID>().Select(Buff), Is.EqualTo(new[] { 0, 0.05f, 0.1f, 0.05f, 0.05f, 0.05f, 1 }));
        Assert.That((Pass.CanReceiveCount(), Pass.GetFirstCanReceiveLevel()), Is.EqualTo((19, 1)));

        Restart(TimeSpan.FromDays(26.9));
        BuffImproveManager.Instance.UpdateSceneBuffTimeOut();
        Assert.That(
            (Pass.MonthlyIndex, Pass.GetCurrentLevel(), Pass.IsPayGoldPass, Buff(BuffImproveID.Zuvivi_Storage_Capacity)),
            Is.EqualTo((4, 0, false, 0))
        );
    }

    [TestCase(false)]
    [TestCase(true)]
    public void AfterAYearThePassIsResetOnlyOnceTheDateIsConfirmed(bool isBoughtMeanwhile)
    {
        Start();
        game.Run("pass 7; gold-pass");
        game = game.Restart(march10.AddYears(1) - march10);
        game.Run("wait 3");
        Assert.That(
            (Pass.GetCurrentLevel(), Pass.IsPayGoldPass, BuffImproveManager.Instance.GetSaveDataObject().m_buffList.Count),
            Is.EqualTo((7, true, 6))
        );
        if (isBoughtMeanwhile)
            Pass.OnPayGoldPass();

        game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        game.Until(static () => Pass.IsMonthSettled);
        Assert.That(
            (Pass.Year, Pass.MonthlyIndex, Pass.GetCurrentLevel(), Pass.IsPayGoldPass),
            Is.EqualTo((2028, 3, 0, isBoughtMeanwhile))
        );
    }

    /// <param name="older">How an older game has kept the month that the first wrong date ended.</param>
    /// <param name="wrong">The clock is so many days ahead, one time after the other.</param>
    [TestCase("", 25)]
    [TestCase("record", 25, 75)]
    [TestCase("text", 25, 75)]
    [TestCase("", -60, 40, 75, 400)]
    public void APassThatWrongDatesEndedComesBackWithTheRightOne(string older, params int[] wrong)
    {
        Start();
        game.Run("pass 7; gold-pass");
        var march = Pass.GetSaveDataObject();
        int ahead = 0;
        foreach (int days in wrong)
        {
            SetClock(days);
            Assert.That((Pass.GetCurrentLevel(), Pass.IsPayGoldPass), Is.EqualTo((0, false)));
            game.Run("pass 2");
            if (days != wrong[0] || older.Length == 0)
                continue;
            MyEasySave.TryDeleteKey("BattlePass_Left");
            if (older == "text")
                MyEasySave.Save("ES_BP_LM", march.Export().WriteToJson());
            else
                QVSaveLoad.Save(march, QVSaveLoad.Activity_BattlePassLeft);
        }
        SetClock(0);
        BuffImproveManager.Instance.UpdateSceneBuffTimeOut();
        Assert.That(
            (Pass.MonthlyIndex, Pass.GetCurrentLevel(), Pass.IsPayGoldPass, Buff(BuffImproveID.Zuvivi_Storage_Capacity)),
            Is.EqualTo((3, 7, true, 1))
        );
        SetClock(wrong[0]);
        Assert.That((Pass.GetCurrentLevel(), Pass.IsPayGoldPass), Is.EqualTo((2, false)));

        void SetClock(int days)
        {
            game = game.Restart(TimeSpan.FromDays(days - ahead));
            game.ConfirmDate();
            game.Until(static () => Pass.IsMonthSettled);
            ahead = days;
        }
    }

    [Test]
    public void AfterTheClockWasAheadOnceAGoldPassIsForItsMonthAsEver([Values] bool isUsed, [Values(0, 2)] int daysAway)
    {
        Start();
        MoveClock(40);
        MoveClock(daysAway - 40);
        game.Run("gold-pass; pass 3");
        if (isUsed)
            Pass.ReceivePay(1);
        MoveClock(12);
        MoveClock(12);
        Assert.That(
            (Pass.MonthlyIndex, Pass.IsPayGoldPass, Pass.GetSaveDataObject().receivePay.Contains(true)),
            Is.EqualTo((4, false, false))
        );
    }

    [Test]
    public void AGoldPassThatWasBoughtWhileTheClockWasBehindGoesOnInTheRightMonth([Values] bool isUsed)
    {
        Start();
        MoveClock(-60);
        game.Run("gold-pass; pass 3");
        MoveClock(1);
        MoveClock(-1);
        if (isUsed)
            Pass.ReceivePay(1);
        MoveClock(60);
        Assert.That(
            (Pass.MonthlyIndex, Pass.IsPayGoldPass, Pass.GetSaveDataObject().receivePay[0]),
            Is.EqualTo((3, true, isUsed)),
            "each reward is paid once"
        );
        game.Run("pass 3");
        Pass.ReceivePay(2);
        MoveClock(30);
        Assert.That((Pass.MonthlyIndex, Pass.IsPayGoldPass), Is.EqualTo((4, false)), "one payment is for one month");
    }

    /// <param name="steps">How many days the clock moves at each start. 0 buys the pass.</param>
    [TestCase(3, 30.9, -29.1, 0, 30.9, -29.1, TestName = "ahead twice, and set right on the next day")]
    [TestCase(3, 40, 0, -40, TestName = "bought on a later date")]
    [TestCase(3, -38, 0, 1, 1, 38, TestName = "bought on an earlier date, at the end of that month")]
    [TestCase(3, -10, 0, 1, 1, 10, TestName = "the same, in the month before")]
    [TestCase(3, -100, 0, 20, 80, TestName = "bought on an earlier date, and set right in two steps")]
    [TestCase(4, -30, 5, 5, 5, 5, 5, 5, 0, 30, TestName = "bought on an earlier date, after some times away there")]
    [TestCase(3, 40, 0, -37, -3, TestName = "bought on a later date, and set right in two steps")]
    [TestCase(3, 62, 0, -59, TestName = "bought on a later date, to which the clock went during a time away")]
    [TestCase(3, 40, 1.5, -40, 0, 1, 60, -60, TestName = "bought on the right date, between two later ones")]
    [TestCase(5, 40, 7, 7, 7, 7, 7, 0, -30, 30, TestName = "bought on the right date after a long time away, and before a shorter error")]
    [TestCase(3, 31, -100, 0, 69, TestName = "bought on an earlier date, right after a later one")]
    [TestCase(4, 0, -60, 0, 60, 22, TestName = "paid twice")]
    [TestCase(5, 0, -60, 0, 60, 55, TestName = "paid twice, and away for the whole next month")]
    public void WhoHasPaidForAMonthHasItsGoldPassOnTheRightDate(int month, params double[] steps)
    {
        Start();
        foreach (double days in steps)
        {
            if (days == 0)
                game.Run("gold-pass");
            else
                MoveClock(days);
        }
        Assert.That((Pass.MonthlyIndex, Pass.IsPayGoldPass), Is.EqualTo((month, true)));
    }

    [Test]
    public void ADateThatIsConfirmedWhileTheGameRunsCountsAtOnce()
    {
        Start();
        MoveClock(-60);
        game.Run("gold-pass");
        game.Host.Clock.ShiftWallClock(TimeSpan.FromDays(60));
        game.Until(static () => Since.IsInDoubt);
        game.ConfirmDate();
        game.Until(static () => Pass.IsMonthSettled);
        BuffImproveManager.Instance.CalculateSceneBuff();
        Assert.That((Pass.MonthlyIndex, Pass.IsPayGoldPass, Buff(BuffImproveID.Zuvivi_Storage_Capacity)), Is.EqualTo((3, true, 1)));
    }

    [Test]
    public void EachPaymentForTheGoldPassBringsEachOfItsRewardsOnce()
    {
        Start();
        MoveClock(40);
        game.Run("gold-pass; pass 30");
        Pass.ReceivePay(1);
        MoveClock(-40);
        game.Run("pass 30");
        Assert.That((Pass.IsPayGoldPass, Pass.ReceivePay(1)), Is.EqualTo((true, (RewardItem?)null)));
        MoveClock(23);
        game.Run("gold-pass");
        for (int level = 1; level <= BattlePassActivity.LEVEL_MAX; level++)
            Assert.That(Pass.ReceivePay(level), Is.Not.Null, $"{level}");
        MoveClock(-30);
        MoveClock(60);
        Assert.That((Pass.MonthlyIndex, Pass.IsPayGoldPass), Is.EqualTo((5, false)), "both are used up");
    }

    [TestCase(40)]
    [TestCase(-60)]
    public void ClaimedBuffsComeBackWithTheRightDate(int daysAhead)
    {
        Start();
        game.Run("gold-pass; pass 10");
        Assert.That(Pass.ReceivePay(10), Is.TypeOf<RewardItemBuff>());
        var before = Buffs();
        MoveClock(daysAhead);
        MoveClock(-daysAhead);
        Assert.That(Buffs(), Is.EqualTo(before));

        static float[] Buffs()
        {
            BuffImproveManager.Instance.CalculateSceneBuff();
            return [.. Enum.GetValues<BuffImproveID>().Select(Buff)];
        }
    }

    /// <summary>Formats before 24 don't tell when the gold pass was bought.</summary>
    [TestCase(3, false, true)]
    [TestCase(2, false, false)]
    [TestCase(2, true, true)]
    public void TheGoldPassOfAVeryOldRecordIsForItsMonth(int month, bool isBoughtInDoubt, bool isGold)
    {
        Start();
        byte[] old = QVSaveLoad.Serialize(new SaveData_BattlePassActivity { monthly = month, isPayGoldPass = true })![..29];
        old[0] = 23;
        QVSaveLoad.SaveBattlePassActivity(QVSaveLoad.Deserialize<SaveData_BattlePassActivity>(old)!);
        game.Dispose();
        game = new RunningGame(Folder, new ManualClock(march10.AddDays(-3))).StartUp();
        game.Run("wait 3");
        if (isBoughtInDoubt)
            Pass.OnPayGoldPass();
        game = game.Restart(TimeSpan.FromDays(3));
        game.Until(static () => Pass.IsMonthSettled);
        game.Run("wait 8");
        Assert.That((Pass.MonthlyIndex, Pass.IsPayGoldPass), Is.EqualTo((3, isGold)));
    }

    [TestCase(false, 72)]
    [TestCase(true, 0)]
    public void ASkipIsPricedWhenItIsConfirmed(bool isFinishedMeanwhile, int paid)
    {
        Start();
        game.Run("give Premium 200; pass 4");
        for (int done = 1; done <= 4; done++)
            Pass.ReceiveNormal(done);
        int gems = Currencies.Premium;
        OpenPanel();
        game.Click(Control("Level5/Task/Buy/Skip"));
        Pass.SetSatisfactionCount(isFinishedMeanwhile ? 5 : 2);
        game.Click(game.Panel<UIPanel_CommonPopupSmall>().Object.Find("Container/Window/Main"));
        Assert.That((Pass.GetCurrentLevel(), gems - Currencies.Premium), Is.EqualTo((5, paid)));
    }

    [Test]
    public void ALastCardIsSoldOnce()
    {
        Start();
        game.Run("give Premium 600; pass 30");
        int gems = Currencies.Premium;
        OpenPanel();
        game.Panel<UIPanel_BattlePass>().Object.GetBelow<ScrollView>()!.DragPosition = Vector2.UnitX;
        game.Host.Frames(2);
        game.Click(Control("LastCard/FreePlate/Buy"));
        Assert.That(Control("LastCard/FreePlate/Buy").Active, Is.False);
        game.Click(Control("LastCard/GoldPlate/Buy"));
        game.Panel<UIPanel_CommonPopupSmall>();

        Restart(kill: true);
        game.Run("wait 5");
        Assert.That(
            (gems - Currencies.Premium, Pass.LastPayCardHasPaid_Normal, Pass.LastPayCardHasPaid_Pay, InOrbs("Zuvivi_Green_2_Root")),
            Is.EqualTo((150, true, false, 2))
        );
    }

    [TestCase(false)]
    [TestCase(true)]
    public void ALastCardForVouchersIsDeliveredOnce(bool isGold)
    {
        Start();
        Assert.That(RemoteConfig.Instance.TryGetBattlePassLastPayOffer, Is.Not.Null);
        const string offer = """{"type":"bill","payID":"51","items":{"3":"Zuvivi_Green_2_Root,2"}}""";
        RemoteConfig.Instance.ReadLastPayOffers($$"""{"free":{{offer}},"goldpass":{{offer}}}""");
        game.Run("pass 30; gold-pass");
        OpenPanel();
        game.Panel<UIPanel_BattlePass>().Object.GetBelow<ScrollView>()!.DragPosition = Vector2.UnitX;
        game.Host.Frames(2);
        string buy = isGold ? "LastCard/GoldPlate/Buy" : "LastCard/FreePlate/Buy";
        Assert.That(Control(buy + "/Label").Get<Label>()!.Text, Does.Contain("3"));
        game.Click(Control(buy));
        game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        game.Until(static () => Pass.LastPayCardHasPaid_Normal || Pass.LastPayCardHasPaid_Pay);

        Restart(kill: true);
        game.Run("wait 8");
        Assert.That(
            (Pass.LastPayCardHasPaid_Normal, Pass.LastPayCardHasPaid_Pay, InOrbs("Zuvivi_Green_2_Root")),
            Is.EqualTo((!isGold, isGold, 2))
        );
    }

    [Test]
    public void HealingAndHarvestingAtHomeMoveThePassAndAStarFliesToItsButton()
    {
        static List<DrawnObject> Stars() =>
            [.. DrawnObject.GetAllDrawnObjects().Where(static item => item is { GetTemplateName: "Icon_BattlePass_Star" })];
        Start();
        game.Run("pass 3; heal; wait 4; close");
        Assert.That(Pass.GetCurrentLevel(), Is.EqualTo(4));

        game.Run("clear items; place Mushroom_3; place Zuvivi_Grass_1_Root; wait 2; close; pass 1");
        Monster
            .ActiveMonsters[0]
            .DroppedOnPotentialActionObject(
                DrawnObject.GetAllDrawnObjects().Last(static item => item is { GetTemplateName: "Mushroom_3", InFog: false }),
                showText: false
            );
        game.Until(static () => Stars().Count > 0);
        var star = Stars()[0];
        Assert.That(Pass.TimesDoneSoFar, Is.Zero);
        game.Until(() => Pass.TimesDoneSoFar > 0 && !star.Exists());
    }

    [Test]
    public void TheGoldPassShortensRefillAndSleepAndDoublesTheStores()
    {
        static (int Coins, int Refill, float Sleep) Values() =>
            (
                Currencies.GetCurrencyCaps(CurrencyID.Emblems),
                SecondsForOneEnergy(),
                DrawnObject
                    .GetAllDrawnObjects()
                    .Select(static item => item.Object.Get<Component_MonsterHome>())
                    .OfType<Component_MonsterHome>()
                    .Max(static home => home.SleepSeconds)
            );
        Start();
        game.Run("place MonsterHouse_1");
        Restart();
        var before = Values();
        game.Run("gold-pass");
        Restart();
        Assert.That(Values(), Is.EqualTo((before.Coins * 2, (int)(before.Refill * 0.95f), before.Sleep * 0.95f)).Within(0.01));
    }

    [Test]
    public void ThePassGreetsAtTheFirstStartOfEachDay()
    {
        Start();
        Restart();
        Assert.That(Greets(), Is.True);
        Restart(TimeSpan.FromHours(1));
        Assert.That(Greets(), Is.False);
        Restart(TimeSpan.FromDays(1));
        Assert.That(Greets(), Is.True);

        bool Greets()
        {
            bool hasGreeted = false;
            for (int seconds = 0; seconds < 15; seconds++)
            {
                game.Run("wait 1");
                hasGreeted |= UIManager.GetCurrentActiveUI() is UIPanel_BattlePass;
                UIManager.Instance!.CloseUIPanel(UIManager.GetCurrentActiveUI());
            }
            return hasGreeted;
        }
    }

    [Test]
    public void BuffsOfAHundredPercentHalveAHarvestAndDoubleTheWanderingSpeed()
    {
        var elf = StartWithOneElf();
        var plain = Harvest();
        AddFullBuff(BuffImproveID.Zuvivi_Collection_Speed);
        AddFullBuff(BuffImproveID.Zuvivi_Move_Speed);
        game.Run("place Mushroom_3; wait 1");
        Assert.That(Harvest(), Is.EqualTo((plain.Frames / 2, plain.Step * 2)).Within(5).Percent);

        (float Frames, float Step) Harvest()
        {
            elf.m_workCapacityLeft = 5;
            elf.SetToIdle();
            elf.DroppedOnPotentialActionObject(Placed("Mushroom_3"), showText: false);
            game.Until(() => elf.BeingSubState_UseObjectState == BeingSubState_UseObjectStateID.UsingObject);
            float frames = 0;
            float step = 0;
            for (; elf.MonsterState == MonsterStateID.Harvest; frames++)
                game.Host.Frames(1);
            game.Run("wait 5; clear items");
            game.Until(() => elf.MonsterState == MonsterStateID.Wander);
            while (elf.MonsterState == MonsterStateID.Wander)
            {
                var before = elf.Position2D;
                game.Host.Frames(1);
                step = Math.Max(step, Vector2.Distance(before, elf.Position2D));
            }
            return (frames, step);
        }
    }

    [Test]
    public void TheBuildingBuffAddsToTheBaseSpeedOf51()
    {
        var elf = StartWithOneElf();
        var site = Placed("Mushroom_3");
        var work = site.Constructible = site.Object.Add<Component_Constructible>();
        work.InitFromSaveData(
            new SaveData_Constructible { m_targetTemplateName = "Mushroom_4", m_timeLeft = new Timer(5000f).GetSaveDataObject() }
        );
        elf.DroppedOnPotentialActionObject(site, showText: false);
        game.Until(() => work.SecondsLeft < 5000);
        float plain = Progress();
        AddFullBuff(BuffImproveID.Zuvivi_Build_Speed);
        Assert.That(Progress() / plain, Is.EqualTo(52 / 51f).Within(0.002));

        float Progress()
        {
            float before = work.SecondsLeft;
            game.Host.Frames(60);
            return before - work.SecondsLeft;
        }
    }

    [TestCase(1)]
    [TestCase(3)]
    public void PlayingALevelMovesTheHarvestingAndHealingTasks(int level)
    {
        Start();
        game.Run($"finish 4; pass {level}; level Level_2_1");
        new SensiblePlayer().PlayLevel(SensiblePlayer.Style.Thorough, 0);
        Assert.That(Pass.GetCurrentLevel() > level || Pass.TimesDoneSoFar > 0);
    }

    [Test]
    public void InTheLastFiveDaysTheGoldPassWarnsFirst()
    {
        StartWithVouchers(march10.AddDays(17));
        OpenPanel();
        game.Click(Control("Side/GoldPass"));
        game.Click(Control("Window/Buy"));
        game.Panel<UIPanel_BattlePassEndTip>();
        game.Click(Control("Window/Buy"));
        game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        game.Until(static () => Pass.IsPayGoldPass);
        game.Run("wait 2");
        Assert.That(Control("Window/Buy/Label").Get<Label>()!.Text, Is.EqualTo("Active"));
    }

    [Test]
    public void AGiftedGoldPassCountsOnlyForTheCurrentMonth()
    {
        Start();
        Pass.AddToGiveBattlePassCard(4);
        Assert.That(Pass.IsPayGoldPass, Is.False);
        Pass.AddToGiveBattlePassCard(3);
        Assert.That((Pass.IsPayGoldPass, Pass.IsExistToGiveMonthTime(march10)), Is.EqualTo((true, false)));
        game.Panel<UIPanel_BattlePass>();
    }

    [Test]
    public void InALevelActionsCountAtOnceAndALevelUpReachesTheTaskHub()
    {
        Start();
        game.Run("level Level_1_1; close; pass 2 9");
        var heard = new List<(GameActionTypeID, int)>();
        GameTaskHandler.OnActivityAction += (action, _, value, _) => heard.Add((action, value));
        GameActionHandler.RegisterAction(GameActionTypeID.Match, DrawnObject.Create("Mushroom_1")!);
        Assert.That((Pass.TimesDoneSoFar, BattlePassSystem.IsSystemEnabled()), Is.EqualTo((9, false)));
        GameActionHandler.RegisterAction(GameActionTypeID.Match, DrawnObject.Create("Dreamflower_2")!);
        Assert.That(heard, Is.EqualTo(new[] { (GameActionTypeID.ActivityFinishTask, 1), (GameActionTypeID.ActivityReachLevel, 3) }));
        Pass.HealLandCell();
        Assert.That(Pass.UITimesProgress, Is.EqualTo("1/20"));
    }

    [Test]
    public void EveryMonthHasANameAndEndsWithAnElfOfAChainOfNine()
    {
        Start(opensAreaD: false);
        foreach (int month in Enumerable.Range(1, 12))
        {
            Pass.InitFromSaveData(new SaveData_BattlePassActivity { monthly = month });
            var chain = MatchObjectDefinition.GetDefinition(Pass.GetRewardPay(30)!.TemplateName)!.ChainObj!;
            Assert.That(
                (chain.ChainSize, chain.Chain[0]!.TemplateName),
                Is.EqualTo((9, BattlePassElfConfig.GetBattlePassElfName(month, "Season_Egg")))
            );
            Assert.That(MatchObjectDefinition.GetDefinition(Pass.GetLastCardReward(true)!.TemplateName)!.ChainObj, Is.SameAs(chain));
            Assert.That(LocalizedText.Get($"OtherSystem/BattlePass/Season{month}/Name"), Is.Not.Empty.And.Not.Contain("/"));
        }
    }

    [Test]
    public void TheLessonFollowsTheItemBooksAndLeadsToAFirstReward()
    {
        game = new RunningGame(Folder).StartUp(withLessons: true);
        TutorStep[] pending =
        [
            TutorStep.Tip_SoulEgg1,
            TutorStep.Tip_SoulEgg2,
            TutorStep.Tip_DiscoverUnLock,
            TutorStep.Tip_MonthCard,
            TutorStep.Tip_ClickBattlePass,
        ];
        foreach (var step in Enum.GetValues<TutorStep>().Except(pending))
            UI_TutorManager.Instance.UpdateTutorState(step, false);
        game.Run("place Zuvivi_Grass_3_Root");
        foreach (var group in new[] { FogGroupID.A0, FogGroupID.A, FogGroupID.B, FogGroupID.D })
        {
            game.Until(static () => !UI_TutorManager.IsFogLifting);
            Board.Instance!.m_fogMap!.FogAreas[group]!.Tapped();
        }
        var pupil = new Pupil(game);
        pupil.Finish(TutorStep.Tip_DiscoverUnLock);
        pupil.Finish(TutorStep.Tip_MonthCard);
        pupil.Finish(TutorStep.Tip_ClickBattlePass);
        game.Panel<UIPanel_BattlePass>();
        Assert.That(Control("Level1/Free/Collect").Active, Is.True);
    }

    private static int SecondsForOneEnergy()
    {
        Currencies.UpdateCurrencyAmount(CurrencyID.Energy, -1, "");
        int seconds = Currencies.GetEnergyToFullTime();
        Currencies.UpdateCurrencyAmount(CurrencyID.Energy, -1, "");
        return Currencies.GetEnergyToFullTime() - seconds;
    }

    private static SceneObject Control(string path) =>
        path.Split('/').Aggregate(UIManager.GetCurrentActiveUI()!.Object, static (parent, name) => parent.Find(name)!);

    private static int InOrbs(string item) =>
        DrawnObject
            .GetAllDrawnObjects()
            .Where(static orb => orb is { IsLoot: true, IsIcon: false, InFog: false, HasCustomLoot: true })
            .Sum(orb => orb.CustomLootBundle.GetAllListTemplateNames().Count(name => name == item));

    private static DrawnObject Placed(string name) =>
        DrawnObject.GetAllDrawnObjects().Last(item => item.GetTemplateName == name && !item.InFog);

    private static void AddFullBuff(BuffImproveID kind)
    {
        BuffImproveManager.Instance.AddBuff(new BuffImproveInfo(kind, 100, BuffTimeTypeID.TimeEnd, 3600));
        BuffImproveManager.Instance.UpdateSceneBuffTimeOut();
    }

    private Monster StartWithOneElf()
    {
        Start();
        game.Run("heal; wait 4; close; clear items; clear elves; place Mushroom_3; place Zuvivi_Grass_1_Root; wait 2; close");
        return Monster.ActiveMonsters[0];
    }

    private void Start(bool opensAreaD = true, DateTime? at = null)
    {
        game = new RunningGame(Folder, new ManualClock(at ?? march10)).StartUp();
        game.Until(static () => Pass.IsMonthSettled);
        if (opensAreaD)
            game.Run("open D; wait 4; close");
    }

    // A new player has five vouchers, and gets one for each day.
    private void StartWithVouchers(DateTime at)
    {
        Start(at: at.AddDays(-5));
        for (int day = 0; day < 5; day++)
            game.Run("clock +1d; wait 16; close");
    }

    private void Restart(TimeSpan later = default, bool kill = false)
    {
        game = game.Restart(later, kill);
        game.Until(static () => Pass.IsMonthSettled);
    }

    /// <summary>The player sets it, or so many days pass.</summary>
    private void MoveClock(double days)
    {
        game = game.Restart(TimeSpan.FromDays(days));
        game.ConfirmDate();
        game.Until(static () => Pass.IsMonthSettled);
        game.Run("wait 2; close");
    }

    private void OpenPanel()
    {
        game.Click(BattlePassSystem.Instance!.btn_BattlePass);
        game.Panel<UIPanel_BattlePass>();
    }
}
