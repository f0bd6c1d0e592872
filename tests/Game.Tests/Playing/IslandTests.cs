using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Playing;

/// <summary>The first levels and a few of each later chapter are played once. Pace and odds are measured by the benchmark "play-levels".</summary>
public sealed class IslandTests : SavedGameTest
{
    [TestCase("Level_1_1")]
    [TestCase("Level_1_2")]
    [TestCase("Level_1_3")]
    [TestCase("Level_1_4")]
    [TestCase("Level_2_1")]
    [TestCase("Level_2_2")]
    [TestCase("Level_2_3")]
    [TestCase("Level_2_4")]
    [TestCase("Level_2_5")]
    [TestCase("Level_2_6")]
    [TestCase("Level_3_6")]
    [TestCase("Level_3_10")]
    [TestCase("Level_4_3")]
    [TestCase("Level_4_10")]
    [TestCase("Level_5_8")]
    [TestCase("Level_6_1")]
    [TestCase("Level_7_2")]
    public void AThoroughPlayerWinsWithAllStars(string level)
    {
        using var game = new RunningGame(Folder).StartUp();
        var player = new SensiblePlayer();
        player.Enter(level);

        var result = player.PlayLevel(SensiblePlayer.Style.Thorough, seed: 1);

        Assert.That(result.IsWon, Is.True, () => string.Join('\n', player.Diary));
        Assert.That(result.Stars, Has.Length.EqualTo(3).And.All.True);
    }

    [Test]
    public void ASaveWhileTheLevelIsEnteredCostsNoProgress()
    {
        using var game = new RunningGame(Folder).StartUp();
        // What is paid back while the level is entered is saved with it.
        MyEasySave.Save("BringHome_OpenTicks", 5);
        new SensiblePlayer().Enter("Level_1_1");
        game.Host.Frames(5);
        Assert.That(GoalManager.StarGoals![0].TimesDoneSoFar, Is.EqualTo(1), "a sprout lies there from the beginning");
    }

    [Test]
    public void WhatLiesOnAnIslandCountsOnlyAtTheFirstVisit()
    {
        using var game = new RunningGame(Folder).StartUp();
        var player = new SensiblePlayer();
        foreach (string level in new[] { "Level_1_1", Level.LevelHomeID, "Level_1_1" })
        {
            player.Enter(level);
            game.Host.Frames(5);
        }
        using var again = game.Restart(kill: true);
        again.Host.Frames(5);
        Assert.That(GoalManager.StarGoals![0].TimesDoneSoFar, Is.EqualTo(1), "a sprout lies there from the beginning");
    }

    [Test]
    public void EveryLevelOfTheMapLoads()
    {
        using var game = new RunningGame(Folder).StartUp();
        var player = new SensiblePlayer();

        foreach (var (index, ids) in LevelDataManager.LevelIndexInfoDict)
        {
            player.Enter(ids[0]);
            UIManager.Instance!.CloseAllUI(false, false);
            Assert.That(
                index == 1 || LevelDataManager.LevelData[ids[0]]!.Parents.Exists(parent => parent.LevelIndex == index - 1),
                Is.True,
                $"nothing unlocks {ids[0]}"
            );
        }
    }

    [TestCase("Level_3_5", "Fruit_Plum", false)]
    [TestCase("Level_3_5", "Fruit_Pear", false)]
    [TestCase("Level_3_5", "Fruit_Grapes", true)]
    [TestCase("Level_7_6", "Fruit_Grapes", false)]
    public void AKeyAndItsPartsCannotBeSoldWhileTheKeyholeIsLocked(string level, string kind, bool isSellable)
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run($"level {level}; wait 2; close; wait 1; close; place {kind}; wait 2");
        var fruit = DrawnObject.GetDefObject(kind)!.Find(static item => item is { Dead: false, InFog: false, Idle: true })!;
        Assert.That(fruit.IsInASellableState(false), Is.EqualTo(isSellable));

        foreach (var area in Board.Instance!.m_fogMap!.FogAreas.Keys.ToArray())
            CloudDungeon.UnlockCloudDungeon(area);

        Assert.That(fruit.IsInASellableState(false), Is.True);
    }

    [TestCase("Level_5_2")]
    [TestCase("Level_7_10")]
    public void WhatCanWakeImmuneLandCannotBeSold(string level)
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run($"level {level}; wait 2; close; wait 1; close; place Mushroom_1; wait 2");
        var mushroom = DrawnObject.GetDefObject("Mushroom_1")!.Find(static item => item is { Dead: false, InFog: false, Idle: true })!;
        Assert.That(mushroom.IsInASellableState(false), Is.False);
    }

    [TestCase("open A", true)]
    [TestCase("level Level_4_4; wait 2; close; wait 1; close", false)]
    public void AHedgeSwanIsThrownAwayOnlyAtHome(string place, bool isSellable)
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run($"{place}; place Bush_4; wait 2");
        Assert.That(
            DrawnObject
                .GetDefObject("Bush_4")!
                .Find(static item => item is { Dead: false, InFog: false, Idle: true })!
                .IsInASellableState(false),
            Is.EqualTo(isSellable)
        );
    }

    [Test]
    public void TheTipBookExplainsTheGuardian()
    {
        using var game = new RunningGame(Folder).StartUp();
        new SensiblePlayer().Enter("Level_1_3");
        game.Panel<UIPanel_LevelWinTargetInfoPanel>();
        UIManager.Instance!.CloseUIPanel_StackFirst();
        game.Host.Frames(90);

        game.Host.Hand.Tap(DrawnObject.GetDefObject("Tip_Book_Root")![0].DrawnCenter);

        game.Until(() => UIPanel_TomeTipDialog.IsShowing);
    }
}
