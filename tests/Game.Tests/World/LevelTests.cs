using Zuvivi.Tests.Persistence;

namespace Zuvivi.Tests.Worlds;

public sealed class LevelTests : GameTest
{
    [Test]
    public void PanelsStopTheWorldButNotTheAutosave()
    {
        SaveHost.Open();
        var level = Meadow.Open("..")!;
        level.LoadComplete_StartPlaying();
        Assert.That(level.ShouldSimulateLevel(), Is.True);
        level.ActivePausers.Add(Board.Instance!);
        Assert.That(level.ShouldSimulateLevel(), Is.False);
        for (int i = 0; i < 3010; i++)
        {
            Clock.NextFrame(0.1f);
            level.Update();
        }
        Assert.That(level.m_playerTime.TimeLeft, Is.Zero);
        Assert.That(QVSaveLoad.LoadLevelData(Level.LevelHomeID), Is.Not.Null);
    }

    [TestCase(100, 50, 150, 0)]
    [TestCase(10, -50, 0, 0)]
    [TestCase(Level.GenerationScores + 5, 10, 15, 1)]
    public void PointsRollOver(int before, int delta, int after, int generation)
    {
        var level = Meadow.Open("..")!;
        level.UpdatePointsCount(before);
        level.UpdatePointsCount(delta);
        Assert.That((level.Points, level.Points_Generation), Is.EqualTo((after, generation)));
    }

    [Test]
    public void LevelsFindTheirPagesAndTallyTheirStars()
    {
        SaveHost.Open();
        Meadow.PutTable(
            "Levels",
            "Level ID,Ver,Is a Home Area,Challenge?",
            "Level_Home,1,x,",
            "Level_1,1,,",
            "Level_2,1,,",
            "Level_2_Challenge,1,,x",
            "Level_3,1,,"
        );
        Meadow.PutTable("LevelIndex", "Level ID,Challenge Level ID", "Level_1,", "Level_Gone,", "Level_2,Level_2_Challenge", "Level_3,");
        Meadow.PutTable(
            "LevelPage",
            "Level Capacity,Page Pixel Size,Page Offset,Page Template,Level Local Position",
            "2,100,0,,",
            "2,100,0,,"
        );
        QVSaveLoad.SaveLevelStats(new SaveData_LevelStats { m_timesWon = 1, m_maxStarsAchieved = 3 }, "Level_1");
        QVSaveLoad.SaveLevelStats(new SaveData_LevelStats { m_timesWon = 2, m_maxStarsAchieved = 1 }, "Level_2_Challenge");
        Session.Log.Expect("names a level that isn't there: Level_Gone");
        LevelDataManager.LoadLevelData();

        var places =
            from id in new[] { "Level_1", "Level_2", "Level_2_Challenge", "Level_3" }
            let level = LevelDataManager.LevelData[id]!
            select (level.LevelIndex, level.LevelPageIndex, level.LevelPageBtnIndex);
        Assert.That(places, Is.EqualTo(new[] { (1, 1, 1), (3, 1, 2), (3, 1, 2), (4, 2, 1) }));
        Assert.That(
            (LevelDataManager.TotalStarsEarned, LevelDataManager.GetNumLevelsWon()),
            Is.EqualTo((3 + 1 + 2, 2)),
            "a challenge counts its wins too"
        );
    }
}
