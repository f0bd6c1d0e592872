using Zuvivi.Tests.App;
using Zuvivi.Tests.Hud;

namespace Zuvivi.Tests.Events;

/// <summary>The buttons, ladders and offers of the live events, used with clicks.</summary>
public sealed class EventPanelTests : SavedGameTest
{
    private const string Bees = "Bees", Ticket = "Container/Window/Ticket/Buy";

    private RunningGame game = null!;

    private static int Gems => Currencies.GetCurrencyAmount(CurrencyID.Premium);

    internal static SceneObject? HudButton(string name) =>
        CommonUISystem.Instance!.mainPanel!.Object.GetAllBelow<EventHudIcon>().FirstOrDefault(icon => icon.Object.Name == name)?.Object;

    [TearDown]
    public void End() => game?.Dispose();

    [TestCase(0, 1)]
    [TestCase(3, 1)]
    [TestCase(100, 14)]
    [TestCase(101, 15)]
    public void TheEndPackCostsByTheMissingPoints(int missing, int gems) => Assert.That(UIPanel_EventEndPack.PriceOf(missing), Is.EqualTo(gems));

    [Test]
    public void AnEventIsAnnouncedThenEnteredAndItsGoldPassPaysOnce()
    {
        game = LevelFlow.StartWithLevelsWon(Folder, 4);
        game = game.Restart(new DateTime(2026, 3, 23, 1, 0, 0, DateTimeKind.Utc) - game.Host.Clock.UtcNow);
        game.Run("place Zuvivi_Grass_4_Root 2; wait 8; close; wait 1");
        game.Click(HudButton("Btn_Event"));
        game.Panel<UIPanel_EventNotice>();
        game.Run("clock +13h; wait 3");
        Assert.That(UIManager.GetCurrentActiveUI(), Is.Not.TypeOf<UIPanel_EventNotice>());
        game.Run("close; wait 1");
        game.Click(HudButton("Btn_Event"));
        game.ClickIn<UIPanel_EventProgress>("StartBtn");
        game.Until(static () => KXEventManager.IsInEvent() && Game.GameState == GameStateID.InLevel);
        game.Run("wait 2; close; event-score 175; wait 2; close; wait 1");
        Assert.That((HudButton("Btn_Event"), EventLadder.FillOf(Bees, 3), EventLadder.FillOf(Bees, 4), EventLadder.FillOf(Bees, 5)), Is.EqualTo(((SceneObject?)null, 1f, 0.5f, 0f)));

        game.Click(CommonUISystem.Instance!.mainPanel!.GoalContainer!.Object.Find("EventGoals"));
        game.ClickIn<UIPanel_ShowEventMissionReward>("Main");
        game.Run("wait 1");

        SetGems(59);
        game.Click(KXEventManager.GetMiniProgressUIInLevel()!.Find("Container"));
        game.ClickIn<UIPanel_EventInnerProgress>(Ticket);
        Assert.That(UIManager.GetCurrentActiveUI(), Is.Not.TypeOf<UIPanel_EventInnerProgress>().And.Not.TypeOf<Component_ModalDialog2ButtonPlain>());
        game.Run("close; wait 1");
        SetGems(130);
        game.Click(KXEventManager.GetMiniProgressUIInLevel()!.Find("Container"));
        game.ClickIn<UIPanel_EventInnerProgress>(Ticket);
        game.ClickIn<Component_ModalDialog2ButtonPlain>("Main");
        game.ClickIn<UIPanel_EventInnerProgress>(Ticket);
        var ladder = game.Panel<UIPanel_EventInnerProgress>().Object;
        Assert.That((ladder.Find("Step3")!.Find("Gold")!.Get<KitCell>()!.State, ladder.Find("Step4")!.Find("Gold")!.Get<KitCell>()!.State), Is.EqualTo((KitCellState.Claimed, KitCellState.ToCome)));

        var due = Items(Free(1, 2, 3).Concat(Gold(1, 2, 3)));
        RestartAtHome();
        Assert.That((Gems, EventRecorder.GetKXEventGoldPassState(Bees)), Is.EqualTo((70, true)));
        Assert.That(InOrbs(), Is.EquivalentTo(due));
    }

    [Test]
    public void ButtonsStandInTheOrderOfTheListAndMoveUpWhenAnEventEnds()
    {
        Start("event-open Bees; clock +1d; event-open Tea; wait 2");
        Assert.That(Buttons(), Is.EqualTo(new[] { (1, "Ev_Bees_Find_3"), (2, "Ev_Tea_Find_3") }));
        game.Run("clock +49h; wait 2");
        Assert.That(Buttons(), Is.EqualTo(new[] { (1, "Ev_Tea_Find_3") }));

        static IEnumerable<(int, string)> Buttons() => LevelFlow.Main.Object.GetAllBelow<EventHudIcon>()
            .Select(static icon => (icon.Object.PlaceInParent, icon.Object.GetBelow<Component_DrawnObjectIcon>()!.TemplateNameOfDrawnObject));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void AfterTheEndTheNextStepAndTheGoldPassBothPay(bool isPassFirst)
    {
        EndWithScore(800);
        string[] purchases = isPassFirst ? [Ticket, "BuyBtn"] : ["BuyBtn", Ticket];
        foreach (string button in purchases)
        {
            game.ClickIn<UIPanel_EventEndPack>(button);
            if (button != "BuyBtn")
                game.ClickIn<Component_ModalDialog2ButtonPlain>("Main");
            game.Host.Frames(90);
        }
        Assert.That(UIManager.ContainesUI(UIPanel_EventEndPack.Panel), Is.False);

        var due = Items(Free(6).Concat(Gold(1, 2, 3, 4, 5, 6)));
        RestartAtHome();
        Assert.That(Gems, Is.EqualTo(1000 - 14));
        Assert.That(InOrbs(), Is.EquivalentTo(due));
    }

    [TestCase("collect")]
    [TestCase("leave")]
    [TestCase("crash")]
    public void TheLastDrawOfTheDoubleRewardIsPaidOnce(string ending)
    {
        EndWithScore(800);
        game.ClickIn<UIPanel_EventEndPack>("CloseBtn");
        game.Click(game.Panel<UIPanel_CommonPopupDoubleBtn>().btnLeft!.Object);
        game.ClickIn<UIPanel_EventDoubleReward>("ShuffleBtn");
        game.ClickIn<UIPanel_EventDoubleReward>("ShuffleBtn");
        var drawn = game.Panel<UIPanel_EventDoubleReward>().Object.GetAllBelow<UI_EventProgressRewardItem>()
            .Where(static cell => cell.Object.Find("DoubleTip/Double")!.Active).Select(static cell => cell.Reward).ToList();
        Assert.That((drawn.Count, Gems, InOrbs().Count), Is.EqualTo((3, 1000 - 170 - 20, 0)));

        if (ending != "crash")
            game.ClickIn<UIPanel_EventDoubleReward>(ending == "collect" ? "CollectBtn" : "CloseBtn");
        if (ending == "leave")
            game.Click(game.Panel<UIPanel_CommonPopupDoubleBtn>().btnLeft!.Object);
        RestartAtHome();
        RestartAtHome();
        // Energy is credited at once, and lies in no orb.
        Assert.That(InOrbs(), Is.EquivalentTo(Items(drawn.Where(static gift => UIUtil.JustifyRewardType(gift.name) != RewardNameType.Energy))));
    }

    [Test]
    public void EachEventSellsItsOwnPacksAndALatePaymentCountsForItsEvent()
    {
        Start("event-open Bees; event-open Tea");
        var bees = PackUtil.ParseEventPacks(Bees, EventScorePackManager.SaveIDPrefix)!;
        var tea = PackUtil.ParseEventPacks("Tea", EventScorePackManager.SaveIDPrefix)!;
        Assert.That((bees[0].Contents[0].name, tea[0].Contents[0].name, PackUtil.GetPackStrength(tea[0])), Is.EqualTo(("Ev_Bees_Find_4", "Ev_Tea_Find_4", 6 * 48f)));

        var elf = PackUtil.ParseEventPacks("Tea", EventElfPakcManager.packSaveIdPrefix)![2];
        Billing.TryGetPayLoadData(elf, out string payload);
        Billing.OnPaymentWithloadDataEventSuccess(UExt.Int32(elf.BillingID), payload);
        Assert.That(EventRecorder.GetKXEventElfPackBuyRecord("Tea", 3), Is.EqualTo(1));

        game.Run("wait 2; close; event Tea; wait 2; close; wait 1");
        game.Click(HudButton("Btn_EventValuePack"));
        game.ClickIn<UIPanel_EventElfPack>("Container/Window/Packs/Pack3/BuyBtn");
        Assert.That(UIManager.GetCurrentActiveUI(), Is.TypeOf<UIPanel_EventElfPack>());
    }

    [TestCase("Btn_EventValuePack")]
    [TestCase("Btn_EventScorePack")]
    public void APackForTheEventArrivesInItsLevel(string button)
    {
        Start("event Bees; wait 2; close; wait 1");
        game.Click(HudButton(button));
        var card = game.Panel<PopupUIBase>().Object.Find("Pack1")!;
        var due = Items(card.Get<UI_SinglePack>()!.packDef!.Contents);
        game.Click(card.Find("BuyBtn"));
        game.ClickIn<Component_ModalDialog2ButtonPlain>("Main");
        game.Host.Frames(60);
        game = game.Restart(kill: true);
        game.Run("wait 2; close; event Bees; wait 2; close; wait 5");
        Assert.That(InOrbs(), Is.EquivalentTo(due));
    }

    private static IEnumerable<GiftReward> Free(params int[] levels) => levels.Select(static level => KXEventManager.GetProgressGift(Bees, level));

    private static IEnumerable<GiftReward> Gold(params int[] levels) => levels.Select(static level => KXEventManager.GetProgressGoldGift(Bees, level));

    private static List<string> Items(IEnumerable<GiftReward> gifts) => PackUtil.GetGiftNameList([.. gifts]);

    private static List<string> InOrbs() => [.. Offers.EveryPackTests.ItemsInOrbs()];

    private static void SetGems(int amount) => Currencies.SetCurrencyAmount(CurrencyID.Premium, amount, false, "test");

    private void Start(string commands)
    {
        game = new RunningGame(Folder).StartUp();
        game.Run("lessons end; wait 2; close; wait 1; " + commands);
    }

    // The rewards up to the score count as paid, so that only what the offers give is found afterwards.
    private void EndWithScore(int score)
    {
        Start("event-open Bees");
        EventRecorder.SetScore(Bees, score);
        EventRecorder.SetRewardAcquireMaxLevel(Bees, KXEventManager.GetProgressMaxLevel(Bees));
        SetGems(1000);
        game = game.Restart(TimeSpan.FromDays(4));
        game.Run("wait 5; close");
        game.Panel<UIPanel_EventEndPack>();
    }

    private void RestartAtHome()
    {
        game = game.Restart(kill: true);
        game.Run("wait 2; close; wait 5");
        Assert.That(Game.InAHomeArea, Is.True);
    }
}
