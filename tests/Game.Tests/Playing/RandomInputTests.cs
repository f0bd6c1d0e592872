using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Playing;

public sealed class RandomInputTests : SavedGameTest
{
    [Test]
    public void Random_input_in_a_grown_camp_meets_no_fault()
    {
        var game = new RunningGame(Folder).StartUp();
        game.Run("lessons end; finish 12; open D");
        var now = game.Host.Clock.UtcNow;
        game.Close();

        using var player = new RandomPlayer(Folder, 1, now);
        player.Play(300);

        Assert.That(player.Faults.Select(fault => $"{fault.Key}\n{string.Join('\n', fault.Value)}"), Is.Empty);
        Assert.That(player.Panels, Has.Count.GreaterThan(5));
    }

    [Test]
    public void A_very_short_first_run_leaves_no_warning_for_the_next([Values(4, 12, 40, 400)] int frames, [Values] bool kill)
    {
        var first = new RunningGame(Folder);
        AppLoader.StartGame(withLessons: true);
        first.Host.Frames(frames);

        using var second = first.Restart(kill: kill);

        Assert.That(Session.Log.Lines.Where(line => line.Weight == Weight.Warning), Is.Empty);
    }
}
