using Zuvivi.Tests.Loot;

namespace Zuvivi.Tests.Ads;

public sealed class ShowOfferTests : RewardGameTest
{
    [Test]
    public void TheBoatPaysForAShowAndStaysAwayTenMinutes()
    {
        AdManager.BoatADProgressCount = 9;
        Seconds(4);
        var panel = TapInWorld<UIPanel_BoatAD>(LevelRefreshManager.Instance!.spawnBoat!.Object.Find("Body")!);
        game.Click(panel.Object.Find("Watch"));
        game.WatchShow();
        Seconds(1.5f);
        Assert.That((LevelRefreshManager.Instance!.spawnBoat, UIManager.HasUIInStack), Is.EqualTo(((SeaVisitor?)null, false)));

        game = game.Restart(TimeSpan.FromMinutes(5), kill: true);
        Seconds(4);
        Assert.That(LevelRefreshManager.Instance!.spawnBoat, Is.Null);
        panel = TapInWorld<UIPanel_BoatAD>(LevelRefreshManager.Instance.spawnBottle!.Object.Find("Body")!);
        game.Click(panel.Object.Find("Collect"));
        panel.ClickCollectRewardBtn();

        game = game.Restart(TimeSpan.FromMinutes(6));
        Seconds(4);
        WaitForLanding();
        Assert.That((InOrbs("Magic_Coin_2_Root"), InOrbs("Premium_2_Root"), AdManager.BoatADProgressCount), Is.EqualTo((2, 1, 0)));
        Assert.That(LevelRefreshManager.Instance!.spawnBoat, Is.Not.Null);
    }

    [Test]
    public void TheWindBringsAKiteWhoseShowsAreCountedByDay()
    {
        GoalManager.FogGoals![FogGroupID.C]!.isFull = true;
        game.Until(() => Kite() is not null);
        var kite = Kite()!;
        kite.flyADRewardIndex = 0;
        int gems = Currencies.Premium;
        game.Click(TapInWorld<UIPanel_FlyAD>(kite.Object).Object.Find("Watch"));
        game.WatchShow();
        Assert.That((Currencies.Premium - gems, Kite(), FlyADSystem.Instance.CanShowFlyADNow()), Is.EqualTo((2, (DrawnObject?)null, false)));
        FlyADSystem.OnWatchGardenADCB();
        FlyADSystem.OnWatchGardenADCB();

        game = game.Restart(TimeSpan.FromMinutes(2), kill: true);
        Assert.That((Currencies.Premium - gems, FlyADSystem.TodayWatchCount, FlyADSystem.Instance.CanShowFlyADNow()), Is.EqualTo((2, 3, false)));
        game = game.Restart(TimeSpan.FromDays(1));
        Assert.That(FlyADSystem.TodayWatchCount, Is.Zero);

        static DrawnObject? Kite() => DrawnObject.GetAllDrawnObjects().FirstOrDefault(item => item.GetTemplateName == "FlyAD_Root");
    }

    [Test]
    public void ThreeShowsGiveTheFreeChestOfTheDay()
    {
        game.Run("finish 7");
        for (int i = 1; i <= 3; i++)
        {
            var card = OpenFreeChest();
            game.Click(card.Object.Find("Watch"));
            game.WatchShow();
            card.ClickWatchAD();
            Assert.That((AdManager.AdIsPlaying, UI_ChestRoom_Item_AD.Day.todayWatchTimes), Is.EqualTo((false, i)));
            game = game.Restart(TimeSpan.FromSeconds(30), kill: true);
        }
        Assert.That(OpenFreeChest().Object.Find("Tomorrow")!.Active);
        WaitForLanding();
        Assert.That(InOrbs(UI_ChestRoom_Item_AD.Day.todayTemplateName), Is.EqualTo(1));
        game = game.Restart(TimeSpan.FromDays(1));
        Assert.That(OpenFreeChest().Object.Find("Watch")!.Active && UI_ChestRoom_Item_AD.Day.todayWatchTimes == 0);
    }

    [Test]
    public void AShopTaskPaysOnceADayAndWaitsBetweenItsShows()
    {
        int gems = Currencies.Premium;
        var cards = OpenShop();
        foreach (var card in cards.Take(2))
        {
            game.Click(card.Object.Find("Watch"));
            game.WatchShow();
        }
        Assert.That((cards[0].State, cards[1].State, Currencies.Premium - gems), Is.EqualTo((ADShopItemState.CountDownState, ADShopItemState.FinishedState, 2)));
        game = game.Restart(TimeSpan.FromMinutes(1), kill: true);
        cards = OpenShop();
        Assert.That((cards.Count, cards[0].State, Currencies.Premium - gems), Is.EqualTo((6, ADShopItemState.CountDownState, 2)));
        game = game.Restart(TimeSpan.FromDays(1));
        Assert.That(OpenShop().Select(card => card.State), Has.Exactly(7).EqualTo(ADShopItemState.NormalState));
    }

    [Test]
    public void FifteenShowsInARowDifferInActOrCast()
    {
        AdManager.PlayAd(AdManager.ADTag.Default, null);
        var stage = game.Panel<UIPanel_Intermission>().Stage;
        var seen = new HashSet<string>();
        for (int number = 0; number < 15; number++)
        {
            stage.Begin(number);
            for (float time = 0; time < ShowAct.Length; time += 0.1f)
                stage.Show(time);
            Assert.That(stage.Elves.Select(elf => elf.ClipNames), Has.All.Contain("cheer"));
            Assert.That(seen.Add(stage.Act.Title + stage.Elves[0].FigureName));
        }
    }

    private T TapInWorld<T>(SceneObject thing) where T : PopupUIBase
    {
        var camera = CameraManager.Camera!.Object;
        camera.Position = thing.Position with { Z = camera.Position.Z };
        game.Host.Frames(10);
        game.Host.Hand.Tap(thing.Get<SpriteRenderer>()!.Bounds.Center);
        return game.Panel<T>();
    }

    private void CloseGreetings()
    {
        Seconds(2);
        UIManager.Instance!.CycleAll(isUseTween: false);
    }

    private UI_ChestRoom_Item_AD OpenFreeChest()
    {
        CloseGreetings();
        game.Click(CommonUISystem.Instance!.mainPanel!.victoryChestsInventory!.Object);
        return game.Panel<Component_ModalVictoryChestRoom>().freeChest;
    }

    private IReadOnlyList<UI_ADShop_Item> OpenShop()
    {
        CloseGreetings();
        UIManager.Instance!.OpenUIPanel(ShowShopPanel.Panel);
        return game.Panel<ShowShopPanel>().Object.GetBelow<UIPanel_ADShop>()!.Cards;
    }
}
