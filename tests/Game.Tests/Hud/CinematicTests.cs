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
    public void APressEndsACinematic()
    {
        using var game = LevelFlow.StartWithLevelsWon(Folder, 1);
        QVCinematicController.TryStartCinematic(null);
        QVCinematicController.EndCinematic(10);
        game.Run("wait 1");
        Assert.That(QVCinematicController.Instance!.IsInCinematic);
        game.Host.Hand.Tap(CameraManager.Instance!.Position);
        game.Run("wait 0.5");
        Assert.That(QVCinematicController.Instance.IsInCinematic, Is.False);
    }

    [Test]
    public void EachEggHasItsFilmAndOfSeveralInARowTheLast()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("wait 2; close; place Mystery_Egg_1 3; wait 4");
        var eggs = DrawnObject.GetDefObject("Mystery_Egg_1")!.ToArray();
        CameraManager.Instance!.CenterAt(eggs[0].X, eggs[0].Y);
        Assert.That((Film(eggs[0], 2), Film(eggs[1], 4), Film(null, 2)), Is.EqualTo((false, false, true)), "the third one is still there");
        game.Until(static () => !QVCinematicController.HoldsView);
        Assert.That(Film(eggs[2], 1), Is.True);

        bool Film(DrawnObject? egg, float seconds)
        {
            egg?.Tapped();
            game.Run($"wait {seconds}");
            return QVCinematicController.Instance!.IsInCinematic;
        }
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
