using Zuvivi.Tests.Ads;
using Zuvivi.Tests.BattlePass;

namespace Zuvivi.Tests.Seasonal;

public sealed class MysteryBoxTests : PassSideTest
{
    private const string Icon = "Icon_MysteryBox_Ex";
    private const string Egg = "Zuvivi_Green_0";

    private static MysteryBoxMgr Box => MysteryBoxMgr.Instance;

    [TestCase(true)]
    [TestCase(false)]
    public void TenDrawsPayOnceWhetherOrNotTheCardsAreTurned(bool turnsCards)
    {
        Start();
        game.Run("box-tickets 11");
        Open();
        game.Click(Control("DrawTen"));
        var table = game.Panel<UIPanel_MysteryBox_DrawAnim>();
        var drawn = Box.GetTempSaveReward();
        int eggs = drawn.Where(static reward => reward.name == Egg).Sum(static reward => reward.num);
        Assert.That((drawn.Count, eggs >= 4), Is.EqualTo((10, true)));
        for (int click = 0; turnsCards && click < 2; click++)
        {
            game.Until(() => !table.isShowAnim);
            game.Click(table.Object.Find("BgMaskContainer/BgMask"));
        }
        Assert.That(Box.GetTempSaveReward(), Has.Count.EqualTo(turnsCards ? 0 : 10));

        Restart(kill: true);
        Restart(kill: true);
        Assert.That((InOrbs(Egg), Box.GetTicketAmount(), Box.GetTempSaveReward().Count), Is.EqualTo((eggs, 1, 0)));
    }

    [Test]
    public void TheEggsComeByTheTenthDrawAndRollsFollowTheWeights()
    {
        Start();
        int misses = 0;
        int most = 0;
        for (int i = 0; i < 500; i++)
            most = Math.Max(most, misses = Box.PlayDice().name == Egg ? 0 : misses + 1);
        Assert.That(most, Is.EqualTo(9));
        Assert.That(
            ((int[])[1, 10, 11, 100, 101]).Select(static roll => MysteryBoxMgr.IndexOfRoll(Box.GetPoolsList(), roll)),
            Is.EqualTo(new[] { 0, 0, 1, 8, 8 })
        );
    }

    [Test]
    public void AShowPaysOneFreeDrawADay()
    {
        Start();
        Open();
        game.Click(Control("Show"));
        game.WatchShow();
        game.Panel<UIPanel_MysteryBox>();
        Assert.That((Control("Show")!.Active, Box.PlayDice(10, out _)), Is.EqualTo((false, false)));
        game.Click(Control("DrawOne"));
        game.Panel<UIPanel_MysteryBox_DrawAnim>();
        Assert.That(
            (Box.GetTempSaveReward().Count, Box.GetTicketAmount(), Box.GetFreeDrawState(), HudIcon(Icon)!.Find("PIP")!.Active),
            Is.EqualTo((1, 0, false, false))
        );
    }

    [Test]
    public void TheBoxClosesOnThe15thAndIsResetWhenItReturns()
    {
        Start();
        game.Run("box-tickets 3; clock 2027-03-14T23:58; wait 2; close");
        Box.SetAccumulateTimes(5);
        Open();
        game.Run("clock +3m; wait 3");
        Assert.That((HudIcon(Icon), UIManager.ContainesUI("UIPanel_MysteryBox")), Is.EqualTo(((SceneObject?)null, false)));
        game.Run("clock 2027-03-21; wait 2");
        Assert.That((Box.IsValid(), Box.GetAccumulateTimes()), Is.EqualTo((false, 5)));
        game.Run("clock 2027-03-22; wait 2; close");
        Assert.That((HudIcon(Icon) is not null, Box.GetAccumulateTimes(), Box.GetTicketAmount()), Is.EqualTo((true, 0, 3)));

        Box.ParseSaveData("""{"last_time":"2031-01-10 00:00:00Z","accumulate_times":4}""");
        game.Run("wait 2");
        Assert.That((Box.GetAccumulateTimes(), Box.GetTicketAmount()), Is.EqualTo((4, 3)), "a stamp from the future resets nothing");
        game.Run("clock 2027-04-08; wait 2");
        Assert.That(Box.GetAccumulateTimes(), Is.Zero, "and doesn't block the next reset");
    }

    [Test]
    public void MissingTicketsLeadToThePacksWhoseTicketsSurviveAKill()
    {
        Start();
        Open();
        game.Click(Control("DrawTen"));
        game.Click(game.Panel<UIPanel_CommonPopupSmall>().Object.Find("Container/Window/Main"));
        var page = game.Panel<UIPanel_GiftCenter>().Object.GetBelow<UI_GiftCenter_MysteryBox>()!.Object;
        game.Click(page.Find("Card1/Buy"));
        game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        game.Until(static () => Box.GetTicketAmount() == 4);
        game.Panel<UIPanel_GiftCenter>();
        Assert.That(
            (page.Find("Card1/Buy")!.Active, page.Find("Card2/Buy")!.Active),
            Is.EqualTo((false, true)),
            "the first pack is limited to one"
        );
        game.Click(page.Find("Go"));
        game.Panel<UIPanel_MysteryBox>();

        Restart(kill: true);
        Assert.That((Box.GetTicketAmount(), Box.GetQuotaPackBuyTimes()), Is.EqualTo((4, 1)));
        Billing.OnPaymentSuccess(Box.GetPackDefs()[1]);
        Assert.That(Box.GetTicketAmount(), Is.EqualTo(17), "a delivery without a card on the screen");
    }

    private void Open()
    {
        game.Click(HudIcon(Icon));
        game.Panel<UIPanel_MysteryBox>();
    }
}
