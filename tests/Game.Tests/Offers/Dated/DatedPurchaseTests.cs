namespace Zuvivi.Tests.Offers;

/// <summary>Buying from the dated offers, from the click on the HUD to a restart.</summary>
public class DatedPurchaseTests : DatedOfferTest
{
    private const string Pegasus = "Zuvivi_Pegasus_0";

    private static string Title(SceneObject window) => window.Find("Title/Text")!.Get<Label>()!.Text;

    [TestCase("2026-12-21T10:00", "Icon_ChristmasPack", "Pack/Buy", 45, Pegasus, 6, null)]
    [TestCase("2026-11-26T10:00", "Icon_ThanksGiving", "Pack/Buy", 30, "Magic_Coin_4_Root", 4, "Harvest Basket")]
    [TestCase("2026-11-28T10:00", "Icon_ElfCyclePack", "Pack/Buy", 15, "Life_Orb_3_Root", 2, "Second Step")]
    [TestCase("2026-10-31T10:00", "Icon_Halloween", "Pack/Buy", 15, Pegasus, 2, "Spooky Treat")]
    [TestCase("2026-03-07T10:00", "Icon_ThreeChooseOne", "Mid/Buy", 45, "Mystery_Egg_3", 3, null)]
    public void APackArrivesOnceAndTheOfferMovesOn(string time, string icon, string button, int gems, string item, int count, string? next)
    {
        GoTo(time);
        int before = Gems;
        Buy(Open(icon).Find(button));
        Assert.That(UIManager.GetCurrentActiveUI() is OfferPanel ? Title(Window()) : null, Is.EqualTo(next));

        Restart();
        Assert.That((Gems - before, InOrbs(item)), Is.EqualTo((gems, count)));
        Assert.That(Icon(icon) is null ? null : Title(Open(icon)), Is.EqualTo(next));
    }

    [Test]
    public void TheLadderBeginsAnewEachDayAndEachYear()
    {
        GoTo("2026-11-27T10:00");
        var window = Open("Icon_ElfCyclePack");
        for (int i = 0; i < 3; i++)
            Buy(window.Find("Pack/Buy"));
        Assert.That((window.Find("Done")!.Active, window.Find("Pack")!.Active), Is.EqualTo((true, false)));
        Pass(TimeSpan.FromDays(1));
        Assert.That(Title(Window()), Is.EqualTo("First Step"));

        GoTo("2027-11-26T10:00");
        Restart();
        Assert.That(Title(Open("Icon_ElfCyclePack")), Is.EqualTo("First Step"));
    }

    [Test]
    public void HalloweenGreetsUntilMutedAndSizesItsPacksByEarlierPurchases()
    {
        GoTo("2026-10-29T10:00");
        Running = Running.Restart();
        Running.Until(() =>
        {
            // Other greetings may come first.
            if (UIManager.GetCurrentActiveUI() is { isShowUI: true } other and not UIPanel_HalloweenPackMain && !UIManager.IsBusy)
                other.ClickCloseBtnEvent();
            return UIManager.GetCurrentActiveUI() is UIPanel_HalloweenPackMain;
        });
        Running.Click(Window().Find("Mute"));
        Restart();
        var offer = HalloweenPackManager.Instance;
        Assert.That((offer.IsGreetingDue, offer.GetHighestPayState()), Is.EqualTo((false, -1)));

        UserDayAction.history_pay_level = 10.99f;
        offer.CheckHighestPayState();
        Assert.That(Open("Icon_Halloween").Find("Pack/Buy/Label")!.Get<Label>()!.Text, Is.EqualTo("2 vouchers"));
        Pass(TimeSpan.FromDays(1));
        Assert.That((UIManager.ContainesUI("UIPanel_HalloweenPackMain"), HalloweenPackManager.IsMutedToday), Is.EqualTo((false, false)));
    }

    [Test]
    public void AHalloweenPurchaseConfirmedAfterMidnightSkipsNoPack()
    {
        GoTo("2026-10-29T23:58");
        Buy(Open("Icon_Halloween").Find("Pack/Buy"));
        Running.Click(Window().Find("Pack/Buy"));
        Pass(TimeSpan.FromMinutes(5));
        Running.Click(Running.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        Running.Host.Frames(40, 0.1f);
        Assert.That((HalloweenPackManager.Instance.GetPackLevel(), InOrbs("Mystery_Egg_3")), Is.EqualTo((1, 3)));
    }

    [Test]
    public void TheEndlessChainPaysEachCardOnceAndRestartsInTheNextWindow()
    {
        SceneObject Button(int place) =>
            Window().Find("Cards")!.Children.OrderBy(card => card.LocalPosition.X).ElementAt(place).Find("Buy")!;
        GoTo("2026-03-03T10:00");
        int before = Gems;
        Open("Icon_InfinityPack");
        Running.Click(Button(1));
        Assert.That(InfinityPackManager.Index, Is.EqualTo(2), "only the left card can be taken");
        var first = Button(0);
        Running.Host.Hand.Tap(first);
        Running.Host.Frames(8);
        Running.Host.Hand.Tap(first);
        Running.Host.Frames(8);
        Restart();
        Assert.That((Gems - before, InfinityPackManager.Index), Is.EqualTo((5, 3)));

        Open("Icon_InfinityPack");
        Running.Click(Button(0));
        Running.Host.Frames(90);
        Buy(Button(0));
        Assert.That(
            Enumerable.Range(0, 3).Select(place => Button(place).Find("Label")!.Get<Label>()!.Text),
            Is.EqualTo(["Free", "Free", "2 vouchers"])
        );
        Restart();
        Assert.That((Gems - before, InOrbs("Mystery_Egg_2"), InOrbs("Mystery_Egg_3")), Is.EqualTo((20, 1, 1)));
        Assert.That(
            Enumerable.Range(0, 9).Select(ahead => InfinityPackManager.Instance.GetOneCard(2 - ahead).ID),
            Is.EqualTo("a4 a5 a6 b1 b2 b3 b4 b1 b2".Split(' '))
        );

        GoTo("2026-03-21T10:00");
        Open("Icon_InfinityPack");
        Assert.That(InfinityPackManager.Index, Is.EqualTo(2));
    }

    [Test]
    public void EachOfThreePurchasesUnlocksABonusThatArrivesEvenUnclaimed()
    {
        (int, int, int) Bonuses() => (InOrbs("Mystery_Egg_3"), InOrbs("Mystery_Egg_2_Nest"), InOrbs("Super_Egg"));
        // A voucher comes on each day played.
        GoTo("2026-03-03T10:00");
        GoTo("2026-03-04T10:00");
        GoTo("2026-03-05T10:00");
        int before = Gems;
        var window = Open("Icon_LimitCumulative");
        for (int i = 0; i < 3; i++)
            Buy(window.Find("Pack/Buy"));
        Running.Click(window.Find("Claim2"));
        Assert.That(
            (
                window.Find("Claim2")!.Active,
                window.Find("Pack/Buy/Label")!.Get<Label>()!.Text,
                LimitCumulativeManager.Instance.GetPack()?.SaveID
            ),
            Is.EqualTo((false, "****", (string?)null))
        );
        Restart();
        Assert.That((Gems - before, Bonuses()), Is.EqualTo((90, (0, 1, 0))));

        GoTo("2026-03-19T10:00");
        Open("Icon_LimitCumulative");
        Restart();
        Assert.That((Bonuses(), LimitCumulativeManager.GetLeftTimes()), Is.EqualTo(((1, 1, 1), 3)));

        Buy(Open("Icon_LimitCumulative").Find("Pack/Buy"));
        Pass(TimeSpan.FromDays(2));
        Restart();
        Assert.That(Bonuses(), Is.EqualTo((2, 1, 1)));
    }

    [Test]
    public void ALateOrderTakesNothingFromTheNextWindow()
    {
        GoTo("2026-03-29T10:00");
        Billing.OnPaymentSuccess(LimitCumulativeManager.Instance.GetPack()!);
        Billing.OnPaymentSuccess(ThreeChooseOneManager.GetPack(ThreeChooseOneManager.Instance.GetConfig()!.item_small));
        GoTo("2026-03-30T10:00");
        Assert.That((InOrbs("Mystery_Egg_3"), Icon("Icon_ThreeChooseOne") is null), Is.EqualTo((1, false)));
        GoTo("2026-04-02T10:00");
        Open("Icon_LimitCumulative");
        Assert.That(LimitCumulativeManager.GetLeftTimes(), Is.EqualTo(3));
    }

    [Test]
    public void NextYearsOffersComeToAGameThatIsLeftRunning()
    {
        GoTo("2026-12-21T10:00");
        Buy(Open("Icon_ChristmasPack").Find("Pack/Buy"));
        Assert.That(Icon("Icon_ChristmasPack"), Is.Null);
        foreach (
            var (day, icon) in (ReadOnlySpan<(string, string)>)
                [
                    ("10-30", "Icon_Halloween"),
                    ("11-26", "Icon_ThanksGiving"),
                    ("11-27", "Icon_ElfCyclePack"),
                    ("11-27", "Icon_BlackFridayCountDown"),
                    ("12-21", "Icon_ChristmasPack"),
                ]
        )
        {
            GoTo($"2027-{day}T10:00");
            Assert.That(Icon(icon), Is.Not.Null, icon);
        }
    }

    [Test]
    public void AQuestionShowsNoMarksOfThePackInTheOneBefore()
    {
        GoTo("2026-11-27T23:00");
        Ask().SetPaymentIconState(true, PremiumCurrencyPackDefinition.GetDefinition("pack_eggs"));
        Assert.That(Marks(), Is.EquivalentTo(["BlackFridayLogo_1", "BlackFridayNewPrice_Pack"]));
        UIManager.Instance!.CloseUIPanel("UIPanel_GenericPopup2");
        Running.Host.Frames(60);
        Ask();
        Assert.That(Marks(), Is.Empty);

        Component_ModalDialog2ButtonPlain Ask()
        {
            UIManager.Show(ModalGeneric2ButtonDefinition.Presets.Simple2Button("", "", "", false));
            return Running.Panel<Component_ModalDialog2ButtonPlain>();
        }

        static IEnumerable<string> Marks() =>
            ((Component_ModalDialog2ButtonPlain)UIManager.GetCurrentActiveUI()!)
                .btn_Sprite!.Object.Children.Where(static part =>
                    part.Active && part.Name.StartsWith("BlackFriday", StringComparison.Ordinal)
                )
                .Select(static part => part.Name);
    }

    [Test]
    public void TheSaleHalvesAPriceAsOftenAsItsClassAllows()
    {
        static PremiumCurrencyPackDefinition Pack(string tag, float cost = 0) =>
            new("pack" + tag, "53", 0, new List<GiftReward>(), tag, cost);
        GoTo("2026-11-27T23:00");
        var sale = BlackFridayManager.Instance;
        Assert.That(
            new[] { Pack(" timePack "), Pack("timePack", 0.99f), Pack("other"), Pack("") }.Select(sale.CheckLimitType),
            Is.EqualTo([true, false, false, false])
        );
        sale.AddPurchasedPack(Pack("timePack"));

        Running.Click(Component_PremiumPurchaseButton.Instance!.Object);
        var shop = Running.Panel<UIPanel_PremiumShop>().Object;
        var card = shop.GetAllBelow<Component_PremiumMenuScrollItem>().Single(each => each.Pack?.SaveID == "pack_eggs").Object;
        UIUtil.UIScrollViewCenterOnTarget(shop.GetBelow<ScrollView>(), card, 20);
        Running.Host.Frames(60);
        Assert.That(
            (
                card.Find("Buy/Label")!.Get<Label>()!.Text,
                card.Find("Buy/Before/Text")!.Get<Label>()!.Text,
                card.Find("Buy/BlackFridayLogo_1")!.GetBelow<Label>()!.Text
            ),
            Is.EqualTo(("2 vouchers", "3 vouchers", "-33%"))
        );
        Buy(card.Find("Buy"));

        Restart();
        (bool, bool) Discounted() =>
            (
                BlackFridayManager.Instance.CheckLimitType(Pack("timePack")),
                BlackFridayManager.Instance.CheckLimitType(PremiumCurrencyPackDefinition.GetDefinition("pack_eggs"))
            );
        Assert.That(Discounted(), Is.EqualTo((false, false)));
        Pass(TimeSpan.FromHours(2));
        Assert.That(Discounted(), Is.EqualTo((true, false)));
        Pass(TimeSpan.FromDays(15));
        Assert.That(Discounted(), Is.EqualTo((true, true)));
    }

    [Test]
    public void TheCloudSectionsRoundTrip()
    {
        void RoundTrip(Action<string> parse, Func<Dictionary<string, object?>> save, string json)
        {
            parse(json);
            parse("");
            Assert.That(Json.Write(save()), Is.EqualTo(json));
        }
        RoundTrip(
            BlackFridayManager.Instance.ParseSaveData,
            BlackFridayManager.Instance.GetSaveData,
            """{"purchasedPack":"{\"a\":\"2026-11-27 10:00:00Z\"}"}"""
        );
        RoundTrip(
            HalloweenPackManager.Instance.ParseSaveData,
            HalloweenPackManager.Instance.GetSaveData,
            """{"highestPayState":-1,"packLevel":3,"lastRefreshTime":"2026-10-29 10:00:00Z"}"""
        );
        RoundTrip(
            InfinityPackManager.Instance.ParseSaveData,
            InfinityPackManager.Instance.GetSaveData,
            """{"InfinityPackIndex":9,"CurrentPackKey":1,"LastInfinityPackEndTime":"20260305000000"}"""
        );
        RoundTrip(
            ThreeChooseOneManager.Instance.ParseSaveData,
            ThreeChooseOneManager.Instance.GetSaveData,
            """{"LastBuyPackEndTimeKey":"20260309000000"}"""
        );
        RoundTrip(
            LimitCumulativeManager.Instance.ParseSaveData,
            LimitCumulativeManager.Instance.GetSaveData,
            """{"LimitCumulativeBuyTimes":2,"LastBuyLimitCumulativePackEndTime":"20260307000000","ClaimedRightRewardKey":"[0,1]"}"""
        );
    }
}
