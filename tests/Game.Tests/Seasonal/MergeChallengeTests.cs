namespace Zuvivi.Tests.Seasonal;

public sealed class MergeChallengeTests : WeeklyActivityTest
{
    private const string Icon = "Icon_MergeChallenge";
    private const string StrongCamp = "place Zuvivi_Ice_9_Root 2; wait 8";

    // Thursdays on which the flowers' theme begins.
    private const string In2027 = "2027-01-28T10:00";
    private const string In2035 = "2035-01-18T10:00";

    private static MergeChallengeManager Challenge => MergeChallengeManager.Instance;

    private static List<Mail_Reward> Mails => [.. MailUtil.GetEmails().Where(static mail => mail.title == "Script/MondayActivities_New_1")];

    [TestCase(In2027)]
    [TestCase(In2035)]
    public void AStrongCampBeginsMergesClaimsAndBuysThePass(string time)
    {
        StartAt(time, "place Zuvivi_Ice_9_Root; wait 8");
        Assert.That(LeftIcon(Icon), Is.Null, "power 560");
        game.Run("place Zuvivi_Ice_8_Root; place Zuvivi_Ice_7_Root; wait 8");
        Settle();
        game.Click(LeftIcon(Icon));
        game.Panel<UIPanel_MergeChallenge_Begin>();
        game.Click(Control("Running/Main"));
        Assert.That(
            (Challenge.isStartActivity, Control("Locked")!.Active, ActivityDiamondStoreMgr.Instance.CheckActivityIsOpen()),
            Is.EqualTo((false, true, false)),
            "power 782"
        );

        game.Run("close; place Zuvivi_Ice_7_Root; wait 3");
        Settle();
        game.Click(LeftIcon(Icon));
        game.Panel<UIPanel_MergeChallenge_Begin>();
        game.Click(Control("Running/Main"));
        game.Panel<UIPanel_MergeChallenge_Main>();
        var store = ActivityDiamondStoreMgr.Instance;
        Assert.That((Challenge.currentEventID, store.CheckActivityIsOpen(), store.GetItems().Count), Is.EqualTo(("Flowers", true, 6)));
        Assert.That(store.CfgData!.RefreshCostList, Is.EqualTo(new[] { 0, 5, 10 }));

        game.Run("close; place Dreamflower_5 3; merge 3 false; wait 4");
        Assert.That(Challenge.currentPhase, Is.Positive, "a merge scores");
        Settle();
        game.Click(LeftIcon(Icon));
        game.Panel<UIPanel_MergeChallenge_Main>();
        game.Click(Control("Lanes/Track/Steps")!.Children[0].Find("Free/Receive"));
        Assert.That((Challenge.GetIfReceiveByPhase(0, false), Challenge.GetIfReceiveByPhase(0, true)), Is.EqualTo((true, false)));

        game.Run("close; challenge-score 300");
        game.Panel<UIPanel_MergeChallenge_Complete>();
        game.Click(Control("Buy"));
        game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        game.Until(static () => Challenge.hasBuyVip);

        Restart(kill: true);
        Assert.That(
            (Challenge.GetTotalCollectScore(), Challenge.hasBuyVip, Challenge.CheckIfcCanGetReward()),
            Is.EqualTo((300, true, false))
        );
        Assert.That((InOrbs("Magic_Coin_3_Root"), InOrbs("Zuvivi_Ice_0"), InOrbs("Zuvivi_Ice_Nest")), Is.EqualTo((2, 9, 1)));
        game.Run("clock +3d; wait 3");
        Assert.That(
            (Challenge.IsPlayable, ActivityDiamondStoreMgr.Instance.CheckActivityIsOpen(), Mails.Count),
            Is.EqualTo((false, false, 0))
        );
    }

    [TestCase(3)]
    [TestCase(12)]
    public void UnclaimedRewardsComeByMailOnce(int daysAway)
    {
        StartAt(In2027, StrongCamp);
        game.Run("challenge-score 25");
        Billing.OnPaymentSuccess(Challenge.TrySetPackDef()!);
        Restart(daysAway);
        Restart(kill: true);
        Assert.That(
            Mails.Single().gift.Select(static gift => gift.name),
            Is.EquivalentTo(["Magic_Coin_3_Root", "Zuvivi_Ice_0", "Life_Orb_3_Root", "Zuvivi_Ice_0"])
        );
        game.Run("clock +1d; wait 2");
        Assert.That(
            (Challenge.IsPlayable || daysAway == 12, Challenge.currentPhase, Challenge.hasBuyVip, Mails.Count),
            Is.EqualTo((true, 0, false, 1))
        );
    }

    /// <param name="isEarly">The clock was an hour ahead when it ended the challenge, and is set right then.</param>
    [Test]
    public void WhatIsEarnedAfterTheFirstMailComesByAnother([Values] bool isEarly)
    {
        StartAt("2027-01-30T23:30", StrongCamp);
        game.Run("challenge-score 25; clock +1h; wait 2");
        ReadMails();
        Assert.That(Mails.Single().gift.Select(static gift => gift.name), Is.EquivalentTo(["Magic_Coin_3_Root", "Life_Orb_3_Root"]));
        if (isEarly)
            game.Run("clock -1h; wait 2; challenge-score 300; wait 2; close");
        Billing.OnPaymentSuccess(Challenge.TrySetPackDef()!);
        game.Run("clock +2h; wait 2");
        ReadMails();
        var prizes = Enumerable
            .Range(0, isEarly ? Challenge.GetCurrentRewardList().Count : 2)
            .SelectMany(static phase => ((bool[])[false, true]).SelectMany(isVip => Challenge.GetRewardByPhase(phase, isVip)!));
        Assert.That(
            Mails.SelectMany(static mail => mail.gift).Select(static gift => (gift.name, gift.num)),
            Is.EquivalentTo(prizes.Select(static prize => (prize.name, prize.num)))
        );
    }

    [Test]
    public void APassThatAWrongClockEndedComesBack()
    {
        StartAt(In2027, StrongCamp);
        game.Run("challenge-score 25");
        Billing.OnPaymentSuccess(Challenge.TrySetPackDef()!);
        int phase = Challenge.currentPhase;
        foreach (int wrong in (int[])[7, 7, -28])
        {
            game.Run($"close; clock {wrong:+0;-0}d; wait 3");
            Assert.That((Challenge.hasBuyVip, Challenge.currentPhase), Is.EqualTo((false, 0)));
        }
        game.Run("close; clock +14d; wait 3");
        Assert.That(
            (Challenge.hasBuyVip, Challenge.currentPhase, Challenge.CheckIfcCanGetReward()),
            Is.EqualTo((true, phase, false)),
            "what was earned came by mail"
        );
    }

    [Test]
    public void EveryThemeComesRoundAndScoresOnlyItsOwnActions()
    {
        StartAt(In2027, StrongCamp);
        (string Id, string Start, GameActionTypeID Action, string Item, int Score)[] themes =
        [
            ("Flowers", "2027-01-28T00:00", GameActionTypeID.CreateByMatch, "Dreamflower_3", 6),
            ("Fruit", "2027-01-31T12:00", GameActionTypeID.CreateByMatch, "Fruit_Grapes", 4),
            ("Eggs", "2027-02-04T00:00", GameActionTypeID.CreateByMatch, "Zuvivi_Grass_2_Root", 4),
            ("Chests", "2027-02-07T12:00", GameActionTypeID.OpenChest, "Treasure_Chest_3", 6),
            ("Harvest", "2027-02-11T00:00", GameActionTypeID.HarvestFrom, "Dreamflower_3", 14),
            ("Lanterns", "2027-02-14T12:00", GameActionTypeID.CreateByMatch, "Life_Orb_3_Root", 6),
            ("Coins", "2027-02-18T00:00", GameActionTypeID.CreateByMatch, "Magic_Coin_2_Root", 4),
            ("Bricks", "2027-02-21T12:00", GameActionTypeID.CreateByMatch, "Stone_Brick_3_Root", 4),
        ];
        using var all = Assert.EnterMultipleScope();
        foreach (var (id, start, action, item, score) in themes)
        {
            game.Run($"clock {Utc(start).AddMinutes(-1):yyyy-MM-ddTHH:mm}; wait 2");
            Assert.That(
                (Challenge.IsPlayable, Challenge.nextConfig?.EventID, LeftIcon(Icon)!.Find("Soon")!.Active),
                Is.EqualTo((false, id, true))
            );
            game.Run("clock +1m; wait 2");
            Assert.That(
                (Challenge.currentEventID, Challenge.currentStartTime, Challenge.currentEndTime),
                Is.EqualTo((id, Utc(start), Utc(start).AddDays(3)))
            );
            var (scoring, other) = (MatchObjectDefinition.GetDefinition(item)!, MatchObjectDefinition.GetDefinition("Mushroom_3")!);
            Assert.That(
                (
                    Challenge.GetScoreRewardByChainLevel(action, scoring),
                    Challenge.GetScoreRewardByChainLevel(GameActionTypeID.CreateByMatch, other)
                ),
                Is.EqualTo((score, 0)),
                id
            );
        }
    }

    [Test]
    public void ScoreNeedsBeginAndSurvivesAQuitWhileItsStarsFly()
    {
        StartAt(In2027, $"{StrongCamp}; place Dreamflower_6");
        var flower = DrawnObject.GetAllDrawnObjects().First(static item => item is { GetTemplateName: "Dreamflower_6", InFog: false });
        Challenge.OnDetect(GameActionTypeID.CreateByMatch, flower, 1);
        Challenge.isStartActivity = true;
        Challenge.OnDetect(GameActionTypeID.CreateByMatch, flower, 1);
        Restart();
        Assert.That((Challenge.currentPhase, Challenge.currentScore), Is.EqualTo((2, 0)));

        UIPanel_TestUserPanel.ResetMergeChallenge();
        game.Run("wait 2");
        Assert.That(
            (Challenge.IsPlayable, Challenge.isStartActivity, Challenge.GetTotalCollectScore(), Mails.Count),
            Is.EqualTo((true, false, 0, 0))
        );
    }

    [TestCase("Flowers", "2035-01-18", "Dreamflower_5", 20)]
    [TestCase("Fruit", "2035-01-22", "Fruit_Pear", 4)]
    [TestCase("Eggs", "2035-01-25", "Zuvivi_Crimson_0", 2)]
    [TestCase("Chests", "2035-01-29", "Maple_Winter_Chest_2", 4)]
    [TestCase("Chests", "2035-01-29", "Ad_Chest_A_T3", 6)]
    [TestCase("Harvest", "2035-02-01", "Green_Tree_5", 14)]
    [TestCase("Lanterns", "2035-02-05", "Life_Orb_2_Root", 6)]
    [TestCase("Coins", "2035-02-08", "Magic_Coin_1_Root", 4)]
    [TestCase("Bricks", "2035-02-12", "Stone_Brick_2_Root", 4)]
    public void PlayOnTheBoardScoresInEachTheme(string theme, string day, string item, int leastScore)
    {
        StartAt($"{day}T10:00", StrongCamp);
        game.Click(LeftIcon(Icon));
        game.Panel<UIPanel_MergeChallenge_Begin>();
        game.Click(Control("Running/Main"));
        game.Panel<UIPanel_MergeChallenge_Main>();
        game.Run($"close; place {item} {(theme == "Chests" ? 1 : 3)}; wait 2");
        Settle();
        if (theme == "Chests")
            OpenChest(item);
        else if (theme != "Harvest")
            game.Run("merge 3 true");
        game.Until(() => Challenge.RankPoint >= leastScore);
        Assert.That(Challenge.currentEventID, Is.EqualTo(theme));
        game.Run($"challenge-score {Challenge.GetTotalScore()}");
        Settle();
        game.Click(LeftIcon(Icon));
        game.Panel<UIPanel_MergeChallenge_Main>();
        game.Click(Control("Lanes/Track/Steps")!.Children[9].Find("Free/Receive"));
        Restart(kill: true);
        Assert.That((InOrbs("Mystery_Egg_2_Nest"), Challenge.CheckIfcCanGetReward()), Is.EqualTo((1, false)));
    }

    [Test]
    public void TheChartGetsNoPlaceholderScoreWhileNoThemeIsHeld()
    {
        StartAt(In2027, StrongCamp);
        Challenge.ParseSaveData(Challenge.GetSaveData());
        Assert.That(
            (Challenge.GetTotalCollectScore(), RisingOnTheChartsManager.Instance.GetRankPoint(RankType.MergeChallenge)),
            Is.EqualTo((9999, 0))
        );
    }

    [Test]
    public void EveryChestScoresTwiceItsTier()
    {
        StartAt("2027-02-08T10:00", StrongCamp);
        var chests = MatchObjectDefinition.Definitions.Values.Where(static item =>
            item.HasCategory(CategoryID.TreasureChests) || item.HasCategory(CategoryID.EggChests) || item.HasCategory(CategoryID.MapleChest)
        );
        Assert.That(
            chests
                .Where(static chest => Challenge.GetScoreRewardByChainLevel(GameActionTypeID.OpenChest, chest) == 0)
                .Select(static chest => chest.TemplateName),
            Is.Empty
        );
        Assert.That(
            ((string[])["Maple_Winter_Chest_3", "Ad_Chest_A_T3"]).Select(static id =>
                MatchObjectDefinition.GetDefinition(id)!.DiscoveryRewardLevel
            ),
            Is.All.EqualTo(6)
        );
    }

    [Test]
    public void TheGemStoreOpensFromTheHudAndKeepsItsPurchases()
    {
        StartAt(In2027, $"{StrongCamp}; give Premium 200");
        var store = ActivityDiamondStoreMgr.Instance;
        game.Click(CommonUISystem.Instance!.mainPanel!.btn_giftCenter);
        var center = game.Panel<UIPanel_GiftCenter>();
        center.ShowSpPanel(PackManager.PackKind.ActivityDiamondStore);
        game.Run("wait 1");
        var (gems, card) = (Currencies.Premium, store.GetCardData(store.GetItems()[0])!);
        game.Click(center.Object.GetBelow<UI_GiftCenter_ActivityDiamondStore>()!.Object.Find("Grid")!.Find("Buy"));
        Restart(kill: true);
        store = ActivityDiamondStoreMgr.Instance;
        Assert.That(
            (store.CheckActivityIsOpen(), gems - Currencies.Premium, store.GetLeft(card), InOrbs(card.ItemId)),
            Is.EqualTo((true, card.Cost, card.Limit - 1, card.Amount))
        );
    }

    private void ReadMails()
    {
        Mail_User.Instance.Request();
        game.Until(static () => Mail_User.Instance.is_SyncData);
    }

    private void OpenChest(string item)
    {
        game.Run("open D; heal; wait 4");
        Settle();
        game.Run($"focus {item}; wait 3");
        var chest = DrawnObject.GetAllDrawnObjects().First(each => each is { InFog: false, IsIcon: false } && each.GetTemplateName == item);
        for (int clicks = 0; clicks < 4 && chest.Exists(); clicks++)
        {
            // An elf in front of the chest would take the click.
            foreach (
                var elf in DrawnObject.GetAllDrawnObjects().Where(static each => each is { IsAMonster: true, InFog: false, IsIcon: false })
            )
                elf.SetRootPosition(new Vector2(chest.Position3D.X + 4, chest.Position3D.Y));
            if (UIManager.GetCurrentActiveUI() is Component_ModalConfirmPurchase question)
                game.Click(question.m_confirmButton!.Object);
            else
                game.Host.Hand.Tap(chest.DrawnCenter);
            game.Run("wait 1");
        }
    }
}
