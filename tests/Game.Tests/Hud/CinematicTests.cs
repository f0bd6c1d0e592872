using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Hud;

public sealed class CinematicTests : SavedGameTest
{
    [Test]
    public void ACinematicHidesTheHudAndGivesBackTheZoom()
    {
        using var game = LevelFlow.StartWithLevelsWon(Folder, 1);
        float zoom = CameraManager.Instance!.Zoom;
        Assert.That(QVCinematicController.TryStartCinematic(Vector3.Zero, null, false, 1, 2.5f));
        Assert.That(QVCinematicController.TryStartCinematic(null), Is.False);
        QVCinematicController.EndCinematic(1.5f);
        game.Run("wait 1.2");
        Assert.That((LevelFlow.Main.Object.Active, CameraManager.Instance.Zoom < zoom), Is.EqualTo((false, true)));
        game.Run("wait 2");
        Assert.That(LevelFlow.Main.Object.Active);
        Assert.That(CameraManager.Instance.Zoom, Is.EqualTo(zoom).Within(0.01f));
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
