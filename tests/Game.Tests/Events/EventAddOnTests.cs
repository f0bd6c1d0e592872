using Zuvivi.Tests.Ads;
using Zuvivi.Tests.App;
using Zuvivi.Tests.Hud;

namespace Zuvivi.Tests.Events;

/// <summary>The lucky wheel, the show shop and the kites of an event, used with clicks.</summary>
public sealed class EventAddOnTests : SavedGameTest
{
    private RunningGame game = null!;

    private static EventCoinManager Wheel => EventCoinManager.Instance;

    private static int Coins => Currencies.GetCurrencyAmount(CurrencyID.Emblems);

    private static int Gems => Currencies.GetCurrencyAmount(CurrencyID.Premium);

    [SetUp]
    public void Begin()
    {
        game = new RunningGame(Folder).StartUp();
        game.Run("lessons end");
        Enter("Bees");
        Currencies.SetCurrencyAmount(CurrencyID.Emblems, 450, false, "test");
    }

    [TearDown]
    public void End() => game.Dispose();

    [Test]
    public void ASpinPaysTheSlotAtThePointerOnceAndTheSlotStaysWon()
    {
        var panel = OpenWheel();
        var (slot, prize, before) = Spin();
        game.ClickIn<UIPanel_EventCoin>("CoinBtn");
        game.ClickIn<UIPanel_EventCoin>("CloseBtn");
        panel.BackPressed();
        Assert.That((panel.isShowUI, Game.temp_BlockAndroidBackBtn), Is.EqualTo((true, true)));
        game.Until(() => !panel.isDrawing);
        Assert.That(panel.Angle, Is.EqualTo(slot * 36).Within(14.1));
        Assert.That((Coins, Wheel.coinCost, Game.temp_BlockAndroidBackBtn), Is.EqualTo((350, 200, false)));
        game.ClickIn<UIPanel_EventCoin>("CloseBtn");
        game.Run("wait 1");
        Assert.That(OpenWheel().Angle, Is.Zero);

        game = game.Restart(kill: true);
        Enter("Bees");
        Assert.That((Coins, Wheel.coinCost, Count(prize.name!) - before), Is.EqualTo((350, 200, prize.num)));
        Assert.That(Wheel.drawResultList, Is.EqualTo(new[] { slot }));
        Assert.That(Wheel.GetRewards(slot)[0].name, Is.EqualTo("Ev_Bees_Find_5"));

        // A new run of another event leaves this wheel alone, and has nothing of it.
        Wheel.ResetEventRecord("Moles");
        Assert.That(Wheel.drawTimes, Is.EqualTo(1));
        Enter("Tea");
        Assert.That((Wheel.drawTimes, Wheel.coinCost, Wheel.GetRewards(0)[0].name), Is.EqualTo((0, 100, "Ev_Tea_Find_5")));
    }

    [Test]
    public void TheFinalPrizeComesOnlyAfterSixWinsAndResetsTheWheel()
    {
        for (int wins = 0; wins < 6; wins++)
        {
            Assert.That(
                Enumerable.Range(0, 200).Select(static _ => Wheel.ChanceToInt()).Distinct(),
                Is.EquivalentTo(Enumerable.Range(wins + 1, 9 - wins))
            );
            Wheel.SetNormalReward(wins + 1, DrawWheelType.AD);
        }
        Assert.That(Enumerable.Range(0, 1000).Select(static _ => Wheel.ChanceToInt()).Distinct(), Is.EquivalentTo(Enumerable.Range(0, 10)));
        foreach (int slot in (int[])[7, 8, 9])
            Wheel.SetNormalReward(slot, DrawWheelType.Coin);

        var panel = OpenWheel();
        var (_, prize, before) = Spin();
        game.Until(() => !panel.isDrawing);
        Assert.That((prize.name, Count(prize.name!) - before, Coins), Is.EqualTo(("Ev_Bees_Find_5", 1, 50)));
        Assert.That((Wheel.drawTimes, Wheel.coinCost, panel.Angle), Is.EqualTo((0, 100, 0f)));
        game.ClickIn<UIPanel_EventCoin>("CoinBtn");
        Assert.That((panel.isDrawing, Coins), Is.EqualTo((false, 50)));
    }

    [Test]
    public void ASpinThatACrashInterruptsPaysAtTheNextEntry()
    {
        OpenWheel();
        var (_, prize, before) = Spin();
        game = game.Restart(kill: true);
        Enter("Bees");
        Assert.That(
            (Coins, Count(prize.name!) - before, Wheel.drawTimes, EventRecorder.GetOpenSpin("Bees")),
            Is.EqualTo((350, prize.num, 1, (EventCoinSpin?)null))
        );
    }

    [TestCase(false)]
    [TestCase(true)]
    public void ASpinIsRefundedWhenTheEventEndsMeanwhile(bool crashes)
    {
        OpenWheel();
        Spin();
        if (crashes)
            game = game.Restart(TimeSpan.FromDays(4), kill: true);
        else
            game.Run("clock +4d");
        game.Run("wait 7");
        Assert.That((Coins, Game.temp_BlockAndroidBackBtn), Is.EqualTo((450, false)));
        game = game.Restart(kill: true);
        Assert.That(Coins, Is.EqualTo(450));
    }

    [Test]
    public void ThreeShowsADaySpinForFreeAndReturnAfterANightWithTheGameClosed()
    {
        var panel = OpenWheel();
        for (int show = 1; show <= 3; show++)
        {
            game.ClickIn<UIPanel_EventCoin>("ShowBtn");
            game.WatchShow();
            Assert.That(panel.isDrawing);
            game.Until(() => !panel.isDrawing);
            panel.ClickADDraw();
            Assert.That((AdManager.AdIsPlaying, Wheel.drawTimes, Wheel.watchADLeftTimes), Is.EqualTo((false, show, 3 - show)));
            game.Run("clock +5m; wait 2");
        }
        Assert.That((panel.Object.Find("ShowBtn")!.Active, Coins, Wheel.coinCost), Is.EqualTo((false, 450, 100)));
        game = game.Restart(TimeSpan.FromDays(1), kill: true);
        Enter("Bees");
        Assert.That((Wheel.watchADLeftTimes, Wheel.drawTimes), Is.EqualTo((3, 3)));
    }

    [Test]
    public void AGiftOfTheShowShopPaysOnceADayInEachEvent()
    {
        int gems = Gems;
        game.Click(OpenShop()[2].Object.Find("Watch"));
        game.WatchShow();
        game = game.Restart(kill: true);
        Enter("Bees");
        Assert.That((Gems, OpenShop().Count), Is.EqualTo((gems + 2, 2)));
        Enter("Tea");
        Assert.That(OpenShop(), Has.Count.EqualTo(3));
        Enter("Bees");
        Assert.That(OpenShop().Count(static card => card.State != ADShopItemState.FinishedState), Is.EqualTo(2));
        game.Run("clock +1d; wait 2; close; wait 1");
        Assert.That(OpenShop().Select(static card => card.State), Is.EqualTo(Enumerable.Repeat(ADShopItemState.NormalState, 3)));
    }

    [Test]
    public void TheLuckyBagsOpenFromTheirButton()
    {
        game.Click(EventPanelTests.HudButton("Btn_EventLuckyBag"));
        game.Panel<UIPanel_EventLuckyBag>();
    }

    [Test]
    public void KitesFlyInEventLevels()
    {
        for (int second = 0; second < 60 && Kite() is null; second++)
            game.Run("wait 1");
        var kite = Kite()!;
        kite.flyADRewardIndex = 0;
        int gems = Gems;
        kite.Tapped();
        game.Run("wait 1");
        game.ClickIn<UIPanel_FlyAD>("Watch");
        game.WatchShow();
        Assert.That((Gems - gems, FlyADSystem.TodayWatchCount), Is.EqualTo((2, 1)));

        static DrawnObject? Kite() => DrawnObject.GetAllDrawnObjects().FirstOrDefault(static item => item.GetTemplateName == "FlyAD_Root");
    }

    private static int Count(string id) =>
        DrawnObject
            .GetAllDrawnObjects()
            .Where(static item => !item.IsIcon && item.MatchState != MatchStateID.Keyhole)
            .Sum(item => (item.GetTemplateName == id ? 1 : 0) + item.CustomLootBundle.TemplateLoot.Count(inOrb => inOrb == id));

    private void Enter(string eventName) => game.Run($"wait 2; close; event {eventName}; wait 2; close; wait 1");

    private UIPanel_EventCoin OpenWheel()
    {
        game.Click(EventPanelTests.HudButton("Icon_EventCoin"));
        return game.Panel<UIPanel_EventCoin>();
    }

    private IReadOnlyList<UI_ADShop_Item> OpenShop()
    {
        game.Click(EventPanelTests.HudButton("Icon_EventAdShop"));
        game.Run("wait 1");
        return game.Panel<UIPanel_EventAdShop>().Object.GetAllBelow<UIPanel_ADShop>().Single().Cards;
    }

    /// <summary>Starts a spin for coins, and tells its slot, its prize and how many of that item the level has.</summary>
    private (int Slot, GiftReward Prize, int Before) Spin()
    {
        game.ClickIn<UIPanel_EventCoin>("CoinBtn");
        int slot = EventRecorder.GetOpenSpin("Bees")!.slot;
        var prize = Wheel.GetRewards(slot)[0];
        return (slot, prize, Count(prize.name!));
    }
}
