using Zuvivi.Tests.App;
using Zuvivi.Tests.Offers;

namespace Zuvivi.Tests.Stores;

/// <summary>The two spending activities and the free-choice store, from the HUD to a restart.</summary>
public class SpendingTests : DatedOfferTest
{
    private static CumulativePaymentManager Payments => CumulativePaymentManager.Instance;

    private static DiamondDepleteManager Draws => DiamondDepleteManager.Instance;

    [Test]
    public void PurchasesUnlockLinesAndTheBoxAndTheRestComesByMail()
    {
        Begin("2026-03-10T10:00");
        Deliver(49);
        Assert.That((Hud.btn_cumulativePayment.Active, Payments.currentScore), Is.EqualTo((false, 0)));
        GoTo("2026-03-11T10:00");
        Deliver(51);
        var window = Open("Btn_CumulativePayment");
        var lines = window.Find("List/Grid")!.Children;
        var first = lines[0];
        int gems = Gems;
        Running.Click(first.Find("Get"));
        Assert.That(lines[^1], Is.SameAs(first));
        Running.Click(window.Find("Box"));
        Running.Click(Window().Find("Main"));

        Restart();
        Assert.That((Payments.currentScore, Gems - gems, InOrbs("Elf_Treant_0"), Payments.IsBoxWaiting), Is.EqualTo((30, 5, 1, false)));
        GoTo("2026-03-11T20:00");
        Deliver(49);
        RestartAfter(days: 2);
        Restart();
        Assert.That(Mailed(), Is.EqualTo((string[])["Elf_Treant_0 2"]));
        Assert.That((Payments.isOpen, Payments.currentScore), Is.EqualTo((false, 0)));
    }

    [Test]
    public void TheNextMonthBeginsAnewAndMailsTheEarlierMonthsBreed()
    {
        Begin("2026-04-17T10:00");
        Deliver(49);
        string egg = Payments.cfgData!.datalist[0].rewards[0].name!;
        RestartAfter(days: 30);
        Assert.That((Payments.isOpen, Payments.currentScore), Is.EqualTo((true, 0)));
        Assert.That(Payments.cfgData!.datalist[0].rewards[0].name, Is.Not.EqualTo(egg));
        Assert.That(Mailed(), Is.EqualTo((string[])["gems 5", $"{egg} 1"]));
    }

    [Test]
    public void ProgressOfAnUnknownPeriodIsKept()
    {
        const string saved = "2026-01-05 00:00:00Z|0001-01-01 00:00:00Z|True|False|120|True|False|False|False|False|False|False|False|";
        Payments.ParseSaveData(saved);
        QVSaveLoad.AutoSaveLevel();
        Restart();
        Assert.That(Payments.GetSavaData(), Is.EqualTo(saved));
    }

    [Test]
    public void DrawsPayTheLitCardAndScoreCardsComeByMail()
    {
        Begin("2026-03-20T10:00");
        var window = Open("Btn_DiamondDeplete");
        var inOrbs = DrawnObject
            .GetAllDrawnObjects()
            .Where(static orb => orb is { IsLoot: true, IsIcon: false, HasCustomLoot: true })
            .SelectMany(static orb => orb.CustomLootBundle.GetAllListTemplateNames())
            .ToList();
        Running.Click(window.Find("Board/Once"));
        int drawn = Draws.resultList.Single();
        int gems = Gems;
        Running.Click(window.Find("CloseBtn"));
        Running.Host.Frames(140, 0.1f);
        var lit = window.GetAllBelow<UI_DiamondDepleteCard>().Single(card => card.isShinning);
        Assert.That((lit.Object.Name, Draws.isFirstFree, Draws.usedScore), Is.EqualTo(($"Card{drawn}", false, 0)));
        var (prize, board) = (lit.reward, Draws.Board.ToList());
        Restart();
        Assert.That(
            prize.name == "gems" ? Gems - gems : InOrbs(prize.name!) - inOrbs.Count(name => name == prize.name),
            Is.EqualTo(prize.num)
        );

        Running.Run("give Premium 200");
        Currencies.Charge(CurrencyID.Premium, 190, "test");
        window = Open("Btn_DiamondDeplete");
        Running.Click(window.Find("Board/Ten"));
        UIManager.Instance!.CloseAllUI(true);
        Running.Host.Frames(20, 0.1f);
        Assert.That((Draws.currentScore, Draws.usedScore, Game.temp_BlockAndroidBackBtn), Is.EqualTo((10, 180, false)));
        window = Open("Btn_DiamondDeplete");
        Running.Click(window.Find("Board/Once"));
        Assert.That(Toast.IsShowing("Not enough points. Spend gems to earn more."));
        Running.Click(window.Find("List/Grid")!.Children[1]);
        Restart();
        Assert.That((Draws.currentScore, Draws.GetReceivedState(1)), Is.EqualTo((10, true)));
        Assert.That(Draws.Board, Is.EqualTo(board));

        RestartAfter(days: 30);
        Assert.That(Mailed(), Is.EqualTo((string[])["Elf_Owl_0 1", "Elf_Owl_0 3"]));
        Assert.That((Draws.isOpen, Draws.isFirstFree, Draws.usedScore, Draws.Board.Count), Is.EqualTo((true, true, 0, 0)));
    }

    [TestCase("2026-03-11T10:00", "Btn_CumulativePayment")]
    [TestCase("2026-03-20T10:00", "Btn_DiamondDeplete")]
    public void TheListStaysWhereItWasScrolledWhenADialogCloses(string time, string icon)
    {
        Begin(time);
        var window = Open(icon);
        var list = window.GetAllBelow<ScrollView>().Single();
        Assert.That(list.DragPosition, Is.EqualTo(Vector2.Zero));
        list.DragPosition = Vector2.One;
        Running.Host.Frames(5);
        var place = list.DragPosition;
        Running.Click(window.Find("Help"));
        Running.Until(() => UIManager.GetCurrentActiveUI()!.Object.Find("Container/Window") != window && !UIManager.IsBusy);
        UIManager.GetCurrentActiveUI()!.BackPressed();
        Running.Host.Frames(120);
        Assert.That((Window(), list.DragPosition), Is.EqualTo((window, place)));
    }

    [Test]
    public void AChestPaidWithGemsStaysOpenDespiteAKill()
    {
        Begin("2026-03-20T10:00");
        Running.Run("give Premium 200; place Victory_Chest_T1 1");
        QVSaveLoad.AutoSaveLevel();
        int gems = Gems;
        int price = Chest().Definition!.OnTapGemCost;
        Chest().Price.Pay();
        Restart();
        Assert.That((price > 0, gems - Gems, Draws.currentScore, Chest().Price.IsDue), Is.EqualTo((true, price, price, false)));
        // Counting the points must not save a price whose goods the caller hasn't given yet.
        Currencies.Charge(CurrencyID.Premium, 10, "test");
        Restart();
        Assert.That((gems - Gems, Draws.currentScore), Is.EqualTo((price, price)));

        static DrawnObject Chest() => DrawnObject.GetAllDrawnObjects().Single(item => item.GetTemplateName == "Victory_Chest_T1");
    }

    [Test]
    public void TheActivityGreetsAtAStartAndTheTestersResetMailsItsRewards()
    {
        Begin("2026-03-17T10:00");
        Deliver(49);
        Running = Running.Restart();
        Running.Until(() =>
        {
            // Other greetings may come first.
            if (UIManager.GetCurrentActiveUI() is { } other and not UIPanel_CumulativePayment && !UIManager.IsBusy)
                other.BackPressed();
            return UIManager.GetCurrentActiveUI() is UIPanel_CumulativePayment;
        });
        UIPanel_TestUserPanel.ClickResetBtn();
        Running.Host.Frames(60, 0.1f);
        Assert.That((Payments.currentScore, Mailed().Length), Is.EqualTo((0, 2)));
    }

    [Test]
    public void AChoiceIsBoughtOnceAWeekAndSurvivesARestartWithItsOrder()
    {
        Running.Run("finish 1; place Zuvivi_Pegasus_4_Root 30");
        Preferences.SetInt("uq_key_FreeChoiceStore", 1);
        Begin("2026-03-15T10:00");
        Restart();
        Assert.That(DrawnObject.GetCampZuviviPower(), Is.AtLeast(1100));
        var center = Open("Btn_GiftCenter");
        // At this power the merge challenge's gem store has the first tab.
        Running.Click(center.GetAllBelow<UI_GiftCenter_ItemBtn>()[^1].Object);
        var card = center.GetAllBelow<UI_GiftCenter_FreeChoiceCard>().First().Object;
        Running.Click(card.Find("Choose"));
        var picking = Window();
        foreach (int cell in (int[])[0, 1, 1, 3, 4])
            Running.Click(picking.Find("List/Grid")!.Children[cell]);
        Running.Panel<UIPanel_CommonPopupSmall>().BackPressed();
        Running.Click(Window().Find("Confirm"));
        Running.Panel<UIPanel_GiftCenter>();
        int gems = Gems;
        Buy(card.Find("Buy"));
        Assert.That(card.Find("Choose/Label")!.Get<Label>()!.Text, Is.EqualTo("Sold out"));

        var store = FreeChoiceStoreMgr.Instance;
        Assert.That(store.GetRemainTimeStr(), Does.StartWith("13h"), "it closes with the day");
        store.TryAddOrRemoveSelectItems(1, "Dreamflower_4", 2);
        store.TryAddOrRemoveSelectItems(1, "Energy_1", 8);
        store.Buy(1);
        Restart();
        Assert.That(
            (Gems - gems, InOrbs("Mystery_Egg_3"), InOrbs("RainbowFlower_4"), FreeChoiceStoreMgr.Instance.IsOnSale(0)),
            Is.EqualTo((15, 1, 1, false))
        );
        GoTo("2026-03-16T10:00");
        Assert.That(FreeChoiceStoreMgr.Instance.CheckActivityIsOpen(), Is.False);
        Deliver(50, "FreeChoiceStore_2");
        Restart();
        Assert.That((InOrbs("Dreamflower_4"), FreeChoiceStoreMgr.GetBuyTimes(1)), Is.EqualTo((2, 1)));

        GoTo("2026-03-22T10:00");
        Restart();
        Assert.That(FreeChoiceStoreMgr.Instance.CheckActivityIsOpen(), Is.False, "it comes every second Sunday");
        GoTo("2026-03-29T10:00");
        Assert.That(FreeChoiceStoreMgr.Instance.CheckActivityIsOpen() && FreeChoiceStoreMgr.Instance.IsOnSale(0));
    }

    [Test]
    public void EachActivityOpensOnItsDaysOfPlayAndThenMonthly()
    {
        Running.Run("finish 1; place Zuvivi_Pegasus_4_Root 30");
        Preferences.SetInt("uq_key_FreeChoiceStore", 1);
        var first = new DateTime(2026, 3, 2);
        for (var day = first; day < new DateTime(2026, 4, 24); day = day.AddDays(1))
        {
            Running.Host.Frames(55, 0.1f);
            int played = (day - first).Days + 1;
            // The new player's draws hold the monthly ones back, of which one day is left.
            bool points = played is 10 || day.Day is 17 or 18;
            bool draws = played is 19 or 20 || (day.Month == 4 && day.Day is >= 19 and <= 21);
            Assert.That(
                (Hud.btn_cumulativePayment.Active, Hud.btn_DiamondDeplete.Active),
                Is.EqualTo((points, draws)),
                $"{day:yyyy-MM-dd}"
            );
            Running.Run("clock +1d");
        }
    }

    [Test]
    public void TheStoreOpensItselfWhenThePowerIsReachedAndAtEachStart()
    {
        Running.Run("finish 1");
        Begin("2026-03-15T10:00");
        Restart();
        Assert.That(FreeChoiceStoreMgr.Instance.CheckActivityIsOpen(), Is.False);
        AutoPanelManager.Instance.IsSilenced = false;
        Running.Run("close; place Zuvivi_Pegasus_4_Root 30");
        WaitForTheStore();
        Running = Running.Restart();
        WaitForTheStore();

        void WaitForTheStore() =>
            Running.Until(() =>
            {
                // Other greetings may come first.
                bool isShown = UIManager.GetCurrentActiveUI()?.Object.GetBelow<UI_GiftCenter_FreeChoiceStore>() is not null;
                if (!isShown && UIManager.GetCurrentActiveUI() is { isShowUI: true } other && !UIManager.IsBusy)
                    other.BackPressed();
                return isShown;
            });
    }

    [TestCase("2026-04-17T10:00")]
    [TestCase("2026-04-19T10:00")]
    public void AStartWithoutRemoteValuesKeepsPointsBoardAndClaims(string time)
    {
        Begin(time);
        Deliver(51);
        Payments.ClaimLine(0);
        Running.Run("give Premium 200");
        Currencies.Charge(CurrencyID.Premium, 190, "test");
        if (Draws.isOpen)
        {
            Running.Click(Open("Btn_DiamondDeplete").Find("Board/Ten"));
            Running.Host.Frames(150, 0.1f);
            Draws.ClaimScoreCard(0, default);
        }
        Assert.That(Payments.currentScore + Draws.usedScore, Is.Positive);
        var saved = (Payments.GetSavaData(), Draws.GetSavaData());

        RestartWithoutRemoteValues();
        Assert.That((Payments.isOpen, Draws.isOpen), Is.EqualTo((false, false)));
        Running = Running.Restart();
        Running.Host.Frames(60, 0.1f);
        Assert.That(
            ((Payments.GetSavaData(), Draws.GetSavaData()), Payments.isOpen || Draws.isOpen, Mailed().Length),
            Is.EqualTo((saved, true, 0))
        );
    }

    [Test]
    public void AChoiceThatIsDeliveredWithoutRemoteValuesArrivesOnce()
    {
        ShopRecorder.Instance.Set_FreeChoiceStore_Order("FreeChoiceStore_2", "Dreamflower_4,2");
        QVSaveLoad.SavePlayerData();
        RestartWithoutRemoteValues();
        Deliver(50, "FreeChoiceStore_2");
        Deliver(50, "FreeChoiceStore_2");
        Restart();
        Assert.That(InOrbs("Dreamflower_4"), Is.EqualTo(2));
    }

    [Test]
    public void ACampWithoutKnownPowerKeepsItsPointsAndAWeakOneIsMailedThem()
    {
        Begin("2026-04-17T10:00");
        Deliver(49);
        DrawnObject.TotalZuviviPower = 0;
        LevelDataManager.LevelData[Level.LevelHomeID]!.HomeStats?.m_zuviviPower = 0;
        Payments.UpdateCheckOpenState();
        Assert.That(Payments.currentScore, Is.EqualTo(10));
        DrawnObject.TotalZuviviPower = 10;
        Payments.UpdateCheckOpenState();
        Assert.That((Payments.currentScore, Mailed().Length), Is.EqualTo((0, 2)));
    }

    [Test]
    public void EarnedPointsFlyToTheHudButtonWhenThePanelsClose()
    {
        Begin("2026-03-11T10:00");
        var button = Open("Btn_CumulativePayment").Find("CloseBtn")!;
        Payments.CreatePaymentIcon(button, new PremiumCurrencyPackDefinition("test", "53", 0, new List<GiftReward>(), "", 0), true);
        Assert.That(button.Find("Payment/Label")!.Get<Label>()!.Text, Is.EqualTo("+50"));
        Deliver(51);
        Running.Click(button);
        var count = Hud.btn_cumulativePayment.Find("Count")!;
        Running.Until(() => count.Active);
        Assert.That(
            (count.Get<Label>()!.Text, Hud.MainfaceEffectPoint!.GetAllBelow<EffectFlyCurrencyBar>().Any()),
            Is.EqualTo(("+30", true))
        );
        Running.Until(() => !count.Active);
    }

    private void RestartWithoutRemoteValues()
    {
        var clock = new ManualClock(Running.Host.Clock.UtcNow);
        Running.Close();
        Running = new RunningGame(Folder, clock);
        string[] keys =
        [
            RemoteConfig.CustomElfCycleConfig,
            RemoteConfig.CumulativePaymentFreshVerson,
            RemoteConfig.CumulativePayment_Custom,
            RemoteConfig.DiamondDepleteFreshVerson_New,
            DiamondScoreCards.MonthlyKey,
            DiamondDepletePoolData.MonthlyKey,
            RemoteConfig.FreeChoiceStore_New_928,
            RemoteConfig.FreeChoiceStorePool,
        ];
        foreach (string key in keys)
            RemoteConfig.Instance.remoteJsonConfig[key] = "";
        Running.StartUp().Host.Frames(60, 0.1f);
    }

    private string[] Mailed()
    {
        Mail_User.Instance.Request();
        Running.Host.Frames(10);
        return
        [
            .. Mail_User
                .Instance.GetMails()
                .Where(mail => mail.type == "UnreceivedReward")
                .SelectMany(mail => mail.gift)
                .Select(gift => $"{gift.name} {gift.num}"),
        ];
    }

    private void Begin(string time)
    {
        Running.Run("place Zuvivi_Pegasus_4_Root 2");
        GoTo(time);
        Running.Host.Frames(30, 0.1f);
    }

    private void Deliver(int billingId, string saveId = "test")
    {
        Billing.OnPaymentSuccess(new PremiumCurrencyPackDefinition(saveId, $"{billingId}", 0, new List<GiftReward>(), "", 0));
        Running.Host.Frames(20, 0.1f);
    }

    private void RestartAfter(int days)
    {
        Running = Running.Restart(TimeSpan.FromDays(days));
        AutoPanelManager.Instance.IsSilenced = true;
        Running.ConfirmDate();
        Running.Host.Frames(80, 0.1f);
    }
}
