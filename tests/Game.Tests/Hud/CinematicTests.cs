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
        Assert.That(QVCinematicController.TryStartCinematic(Vector3.Zero, null, false, 1, 2.5f));
        Assert.That(QVCinematicController.TryStartCinematic(null), Is.False);
        camera.CenterAt(view.X - 2, view.Y);
        QVCinematicController.EndCinematic(1.5f, goesBack: true);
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
        using var game = StartWithEggs(3, out var eggs);
        Assert.That((Film(eggs[0], 2), Film(eggs[1], 4), Film(null, 2)), Is.EqualTo((false, false, true)), "the third one is still there");
        var prizes = DrawnObject.Owned(CategoryID.Eggs);
        Assert.That(
            prizes,
            Has.Some.Matches<DrawnObject>(static prize => CameraManager.Instance!.Shows(Globals.Vec2(prize!.DrawnCenter), 0.3f)),
            "what came of it"
        );
        game.Until(static () => !QVCinematicController.HoldsView);
        Assert.That(Film(eggs[2], 0.1f), Is.True);

        bool Film(DrawnObject? egg, float seconds)
        {
            egg?.Tapped();
            game.Run($"wait {seconds}");
            return QVCinematicController.Instance!.IsInCinematic;
        }
    }

    [Test]
    public void TheFilmOfAnEggThatWaitedForTheHandGivesWayToThatOfTheNextEgg()
    {
        using var game = StartWithEggs(2, out var eggs);
        eggs[0].Tapped();
        game.Run("wait 4");
        game.Host.Hand.Tap(Camera.Main!.ScreenToWorld(new Vector2(Screen.Width * 0.4f, Screen.Height * 0.1f)));
        game.Run("wait 2");
        game.Host.Hand.Tap(eggs[1].DrawnCenter);
        Assert.That(QVCinematicController.Instance!.IsInCinematic, Is.True);
        game.Until(static () => !QVCinematicController.HoldsView);
        Assert.That(game.Host.FramesUntil(static () => QVCinematicController.HoldsView, 600), Is.False);
    }

    [TestCase("button", true)]
    [TestCase("land", true)]
    [TestCase("item", true)]
    [TestCase("drag", true)]
    [TestCase("next egg", true)]
    [TestCase("view", false)]
    [TestCase("wheel", false)]
    public void WhoPlaysOnDuringAFilmGetsHisOwnViewBack(string press, bool isBack)
    {
        using var game = StartWithEggs(1, out var eggs);
        var (camera, hand) = (CameraManager.Instance!, game.Host.Hand);
        game.Run("place Coin_4 1; wait 4");
        var coin = DrawnObject.GetDefObject("Coin_4")![0];
        camera.CenterAt(coin.X, coin.Y);
        game.Run("wait 0.1");
        var own = camera.CurrentView;
        QVCinematicController.TryStartCinematic(camera.Position, null, shouldMoveCamera: false, 1, 2.5f);
        QVCinematicController.EndCinematic(1.5f, goesBack: true);
        camera.SetFollowTarget(coin, glide: true);
        game.Run("wait 1.6");
        var land = ScriptedHand.PixelOf(coin.DrawnCenter) + new Vector2(0, 250);
        switch (press)
        {
            case "button":
                hand.Tap(CommonUISystem.Instance!.mainPanel!.settingBtn!);
                game.Run("wait 0.5; close");
                break;
            case "land":
                hand.Tap(land);
                break;
            case "item":
                hand.Tap(coin.DrawnCenter);
                break;
            case "drag":
                hand.Press(coin.DrawnCenter);
                hand.MoveTo(hand.At + new Vector2(60, 0));
                var held = camera.CurrentView;
                game.Run("wait 3");
                Assert.That(camera.CurrentView, Is.EqualTo(held), "nothing moves under the hand");
                hand.Release();
                break;
            case "next egg":
                hand.Tap(land);
                eggs[0].Tapped();
                break;
            case "view":
                hand.Press(land);
                hand.MoveTo(land + new Vector2(200, 0));
                hand.Release();
                break;
            default:
                hand.Tap(land);
                hand.Turn(-1);
                break;
        }
        Assert.That(camera.Zoom, Is.LessThan(own.Zoom - 0.5f));
        Assert.That(camera.GetSaveDataObject().m_orthographicSize == own.Zoom, Is.EqualTo(isBack), "a restart shows it, too");
        game.Run("wait 6");
        Assert.That(MathF.Abs(camera.Zoom - own.Zoom) < 0.01f && Vector2.Distance(camera.Position2D, own.Place) < 0.1f, Is.EqualTo(isBack));
    }

    [Test]
    public void AFilmTakesNoDragFromTheHand([Values(0.2f, 1.2f, 2, 2.6f)] float seconds)
    {
        using var game = StartWithEggs(1, out var eggs);
        var camera = CameraManager.Instance!;
        game.Run("place Coin_4 1; wait 4");
        var coin = DrawnObject.GetDefObject("Coin_4")![0];
        camera.CenterAt(coin.X, coin.Y);
        game.Run("wait 0.1");
        var (view, seen) = (camera.Position2D, ScriptedHand.PixelOf(coin.DrawnCenter));
        eggs[0].Tapped();
        float secondsOfFilm = Math.Min(seconds, 1.7f);
        game.Run($"wait {secondsOfFilm}");
        // Until the view is well on its way back, the hand can only aim at what the film has shown.
        bool isOfFilm = seconds is > 0.5f and < 2.5f;
        if (isOfFilm)
            seen = ScriptedHand.PixelOf(coin.DrawnCenter);
        game.Run($"wait {seconds - secondsOfFilm}");
        game.Host.Hand.Press(seen);
        Assert.That(MasterObjectMover.Instance.ActiveObject, Is.SameAs(coin));
        Assert.That(Vector2.Distance(camera.Position2D, view) < 0.1f, Is.EqualTo(!isOfFilm));
        game.Host.Hand.Release();
        if (seconds < 0.5f)
            game.Until(static () => QVCinematicController.Instance!.IsInCinematic, "what nobody has seen comes when the hand rests");
    }

    [Test]
    public void TheFilmOfAGreatMergeLeavesTheNextItemInTheHand()
    {
        using var game = StartWithEggs(1, out var eggs);
        game.Host.Hand.Press(eggs[0].DrawnCenter);
        MergeCelebration.Begin(eggs[0], eggs[0].Definition, "Script/MadeWonder", 3.5f, withLabel: false);
        game.Run("wait 1");
        Assert.That((MasterObjectMover.Instance.ActiveObject, QVCinematicController.HoldsView), Is.EqualTo((eggs[0], false)));
        game.Host.Hand.MoveTo(game.Host.Hand.At + new Vector2(60, 0));
        game.Host.Hand.Release();
        game.Until(static () => QVCinematicController.HoldsView);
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

    private RunningGame StartWithEggs(int count, out DrawnObject[] eggs)
    {
        var game = new RunningGame(Folder).StartUp();
        game.Run($"wait 2; close; place Mystery_Egg_1 {count}; wait 4");
        eggs = [.. DrawnObject.GetDefObject("Mystery_Egg_1")!];
        CameraManager.Instance!.CenterAt(eggs[0].X, eggs[0].Y);
        game.Run("wait 0.1");
        return game;
    }
}
