using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Hud;

public sealed class CinematicTests : SavedGameTest
{
    [Test]
    public void ACinematicHidesTheHudAndGivesBackZoomAndView()
    {
        using var game = LevelFlow.StartWithLevelsWon(Folder, 1);
        var camera = CameraManager.Instance!;
        var (zoom, view) = (camera.Zoom, new Vector2(camera.X, camera.Y));
        camera.CenterAt(view.X - 2, view.Y);
        Assert.That(QVCinematicController.TryStartCinematic(Vector3.Zero, null, false, 1, 2.5f));
        Assert.That(QVCinematicController.TryStartCinematic(null), Is.False);
        QVCinematicController.EndCinematic(1.5f, view);
        game.Run("wait 1.2");
        Assert.That((LevelFlow.Main.Object.Active, camera.Zoom < zoom), Is.EqualTo((false, true)));
        game.Run("wait 2");
        Assert.That(LevelFlow.Main.Object.Active);
        Assert.That(camera.Zoom, Is.EqualTo(zoom).Within(0.01f));
        Assert.That(Vector2.Distance(new Vector2(camera.X, camera.Y), view), Is.LessThan(0.1f));
    }

    [Test]
    public void OnlyTheLastOfSeveralEggsOpensWithAShow()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("wait 2; place Mystery_Egg_1 2; wait 1");
        var shows = new List<bool>();
        foreach (var egg in DrawnObject.GetDefObject("Mystery_Egg_1")!.ToArray())
        {
            egg.Tapped();
            game.Host.Frames(60);
            shows.Add(QVCinematicController.Instance!.IsInCinematic);
        }
        Assert.That(shows, Is.EqualTo(new[] { false, true }));
    }

    [Test]
    public void TheInputBlockerClosesByItselfOnlyWithATime()
    {
        using var game = new RunningGame(Folder).StartUp();
        var blocker = UIMostTopInteractiveMask.Instance;
        blocker.Open(1);
        game.Until(() => !blocker.IsShowing());
        blocker.OpenOnlyBlockRaycast();
        game.Run("wait 2");
        Assert.That(UIMostTopInteractiveMask.Instance.IsShowing());
    }
}
