namespace Zuvivi.Tests.BattlePass;

public sealed class SeasonPuzzleTests : PassSideTest
{
    private const string Icon = "Icon_SeasonPuzzle_Ex";

    private static SeasonPuzzleMgr Puzzle => SeasonPuzzleMgr.Instance;

    private static bool HasPip => HudIcon(Icon)!.Find("PIP")!.Active;

    [Test]
    public void ADiscoveryFliesIntoThePictureAndPaysOnceDespiteAKill()
    {
        Start(opensAreaD: false);
        Assert.That(HudIcon(Icon), Is.Null);
        game.Run("open D; wait 4; close");
        Assert.That(HasPip, Is.False);
        game.Run("place Zuvivi_Green_2_Root; wait 3; close");
        Assert.That(HasPip, Is.True);

        Open();
        game.Click(Control("View/Rows/Card1/Collect"));
        Assert.That(Puzzle.TryCollect(1), Is.False, "a second click");
        game.Until(static () => !Control("Board/Covers/Cover2")!.Active);
        Assert.That((Control("Board/Covers/Cover1")!.Active, HasPip), Is.EqualTo((true, false)));

        Restart(kill: true);
        Assert.That((InOrbs("Zuvivi_Green_0"), InOrbs("Green_Tree_2"), Puzzle.GetSaveData()[..13]), Is.EqualTo((2, 5, "0,1,0,0,0,0;0")));

        Open();
        game.Click(Control("View/Rows/Card1/Search"));
        game.Panel<UIPanel_MysteryBox>();
    }

    [Test]
    public void TheIconHidesItsCountdownWhenTheMonthEndsWhileTheGameRuns()
    {
        Start();
        Assert.That(HudIcon(Icon)!.Find("CountDown")!.Active, Is.True);
        game.Run("clock +70d; wait 2");
        Assert.That(HudIcon(Icon)!.FindChild("CountDown")!.Active, Is.False);
    }

    [Test]
    public void TheFinishedPuzzlePaysItsElfAndStartsAgainNextMonth()
    {
        Start();
        Assert.That(Puzzle.TryCollectFinalReward(default), Is.False);
        game.Run("book-unlock");
        for (int i = 0; i < SeasonPuzzleMgr.MaxTaskAmount; i++)
            Assert.That(Puzzle.TryCollect(i), Is.True);
        game.Run("wait 3; close");
        Assert.That(HasPip, Is.True);
        Open();
        game.Click(Control("Main"));
        Assert.That((HasPip, Puzzle.TryCollectFinalReward(default)), Is.EqualTo((false, false)));
        int picture = Puzzle.GetPuzzleType();

        Restart(daysLater: 22, kill: true);
        Assert.That((InOrbs("Zuvivi_Green_9_Root"), Puzzle.GetSaveData()[..13], HasPip), Is.EqualTo((1, "0,0,0,0,0,0;0", true)));
        Assert.That(Puzzle.GetPuzzleType(), Is.Not.EqualTo(picture));

        Puzzle.ParseSaveData("0,0,0,0,1,0;0;2");
        Puzzle.ParseSaveData("1,0,1;1");
        Assert.That(Puzzle.GetSaveData(), Is.EqualTo("1,0,1,0,1,0;1;2"), "a short cloud text keeps the rest");
    }

    [Test]
    public void WhatIsClaimedAwayFromHomeWaitsAtHome()
    {
        Start();
        game.Run("book-unlock; level Level_1_1; close");
        for (int i = 0; i < SeasonPuzzleMgr.MaxTaskAmount; i++)
            Assert.That(Puzzle.TryCollect(i), Is.True);
        Assert.That(Puzzle.TryCollectFinalReward(default), Is.True);

        Restart(kill: true);
        game.Run("finish 1; wait 3; close; wait 6");
        Assert.That((InOrbs("Zuvivi_Green_0"), InOrbs("Zuvivi_Green_9_Root")), Is.EqualTo((8, 1)));
    }

    private void Open()
    {
        game.Click(HudIcon(Icon));
        game.Panel<UIPanel_SeasonPuzzle>();
    }
}
