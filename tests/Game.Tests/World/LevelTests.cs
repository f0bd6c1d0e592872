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
        Assert.That(level.PlayerTime.TimeLeft, Is.Zero);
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
}
