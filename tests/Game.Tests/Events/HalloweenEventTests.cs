namespace Zuvivi.Tests.Events;

public sealed class HalloweenEventTests() : EventTypeTest("Halloween", "2027-10-23 10:00:00Z")
{
    private const string Giver = "Ev_Halloween_Giver_2";

    private static int Cells => Board.Instance!.AllCells.Count;

    [Test]
    public void WispsPayAtTheWitchHouseAndHealingBringsTheGroundsInEachRun()
    {
        Enter();
        int first = Cells;
        UI_TutorManager.Instance.IsSwitchedOff = false;
        Collect(Put("Ev_Wisp_3", 9, 41));
        game.Until(static () => TomeTip.AnyTutorialShowing);
        Assert.That(InOrbs(Giver), Is.Zero, "the reward waits for the tip");
        game.Host.Frames(40);
        game.Until(() =>
        {
            game.Host.Hand.Tap(CommonUISystem.Instance!.GetOrCreateTipWindow().Object);
            return InOrbs(Giver) == 1;
        });
        UI_TutorManager.Instance.IsSwitchedOff = true;

        HealUntilAllGroundsAreThere();
        int all = Cells;
        Assert.That(all - first, Is.GreaterThan(90));
        EventRecorder.SetKXEventWitchHousePoint(Event, 30);
        RestartAndEnter();
        Assert.That(
            (Cells, InOrbs(Giver), InOrbs("Ev_Halloween_Find_3")),
            Is.EqualTo((all, 2, 2)),
            "a reward whose tip was never closed comes at the next entry"
        );

        game.Run("level Level_Home; clock 2027-12-01; wait 5; clock 2028-10-28; wait 5; close");
        Enter();
        Assert.That((Cells, EventRecorder.GetKXEventWitchHousePoint(Event)), Is.EqualTo((first, 0)));
        HealUntilAllGroundsAreThere();
    }

    [Test]
    public void AWispThatBroughtARewardIsGoneAfterACrash()
    {
        Enter();
        Collect(Put("Ev_Wisp_4", 9, 41));
        RestartAndEnter(kill: true);
        Assert.That((Items("Ev_Wisp_4").Count, EventRecorder.GetKXEventWitchHousePoint(Event), InOrbs(Giver)), Is.EqualTo((0, 48, 2)));
    }

    [Test]
    public void PassPacksOpenInOrderAndPayOnce()
    {
        var ladder = OpenPacks();
        game.Click(ladder.Find("Pack02/Btn"));
        Assert.That(UIManager.GetCurrentActiveUI(), Is.TypeOf<UIPanel_HalloweenEventProgress>());
        game.Click(ladder.Find("Pack01/Btn"));
        var offer = game.Panel<UIPanel_HalloweenPassPack>();
        var card = offer.Object.GetBelow<UI_SinglePack>()!;
        game.Click(card.Object.Find("BuyBtn"));
        offer.OnClickFreePackBuyBtn(card);

        EventRecorder.SetScore(Event, 1499);
        Assert.That(OpenPacks().Find("Pack02/Tip")!.Active, "nine levels are too few");
        EventRecorder.SetScore(Event, 1500);
        game.Click(OpenPacks().Find("Pack02/Btn"));
        game.Click(game.Panel<UIPanel_HalloweenPassPack>().Object.GetBelow<UI_SinglePack>()!.Object.Find("BuyBtn"));
        game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        game.Until(() => HalloweenPassPackManager.IsBought(Event, 2));

        game = game.Restart(kill: true);
        Assert.That((InOrbs("Zuvivi_Skeleton_0"), InOrbs("Zuvivi_Skeleton_Nest")), Is.EqualTo((3, 1)));
        Assert.That(
            Enumerable.Range(1, 4).Select(pass => HalloweenPassPackManager.IsBought(Event, pass)),
            Is.EqualTo(new[] { true, true, false, false })
        );
    }

    private SceneObject OpenPacks() => OpenLadder().Find("Container/Window/Packs")!;

    private void HealUntilAllGroundsAreThere()
    {
        Board.Instance!.m_fogMap!.FogAreas[FogGroupID.Key_A1]!.Unfog();
        for (int round = 0; round < 6; round++)
            game.Run("wait 8; heal");
        Assert.That(Board.Instance.GetCellByBoardIndex(17, 45), Is.Not.Null, "the fifth ground");
    }
}
