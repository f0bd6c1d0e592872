using Zuvivi.Tests.App;
using static Zuvivi.Tutorial.TutorStep;

namespace Zuvivi.Tests.Tutorial;

public sealed class OpeningTests : SavedGameTest
{
    private static UI_TutorManager Lessons => UI_TutorManager.Instance;
    private static UIPanel_MainPanel Hud => CommonUISystem.Instance!.mainPanel!;
    private static SceneObject[] RevealedButtons =>
        [
            Hud.settingBtn!,
            Hud.Obj_Bar_Coins!.Object,
            Hud.UberShopButton!.Object,
            Hud.Obj_ZuviviBookButton!,
            Hud.btn_chooseLevel!,
            Hud.friendBtn!,
        ];

    private static readonly string[] s_opening =
    [
        nameof(SD_MysteryIsland),
        nameof(SD_ZuviviEggs),
        nameof(Tip_EvilFog),
        nameof(SD_MergeStep1),
        nameof(SD_MergeStep2),
        nameof(Tome_Essence),
        nameof(Tome_DeadLand),
        nameof(SD_TapBall),
        nameof(SD_MergeStep3),
    ];

    [TestCase(1280, 720, true, false)]
    [TestCase(1024, 768, false, true)]
    [TestCase(3440, 1440, true, false)]
    public void ANewPlayerIsLedToTheSecondElf(int width, int height, bool tipsOn, bool isFinger)
    {
        using var game = new RunningGame(Folder).StartUp(withLessons: true);
        Screen.Resize(width, height);
        Game.TutorialOn = tipsOn;
        Assert.That(RevealedButtons.Where(button => button.ActiveInHierarchy), Is.Empty);
        var pupil = new Pupil(game, isFinger);
        pupil.Finish(SD_MergeStep3);
        Assert.That(pupil.Met, Is.EqualTo(s_opening));
        Assert.That(DrawnObject.TotalZuviviPower, Is.EqualTo(2));
        Assert.That(Session.Clock.FrameCount / 60, Is.LessThan(70), "seconds for a quick reader");
    }

    [TestCase(0, 2)]
    [TestCase(1, 0)]
    [TestCase(2, 1)]
    public void AMergeIsLearntWithAnyOfTheEquals(int item, int equal)
    {
        using var game = new RunningGame(Folder).StartUp(withLessons: true);
        var pupil = new Pupil(game, move: (item, equal));
        pupil.Finish(SD_MergeStep3);
        Assert.That(pupil.Met, Is.EqualTo(s_opening));
    }

    [Test]
    public void OffersAndSeaVisitorsWaitForTheEndOfTheOpeningLessons()
    {
        using var game = new RunningGame(Folder).StartUp(withLessons: true);
        Grid[] rails = [Hud.rightTopContainerGrid_InHome_01!, Hud.leftBotContainerGrid_InHome_01!];
        var shore = LevelRefreshManager.Instance!;
        game.Host.Frames(300);
        Assert.That(rails.SelectMany(rail => rail.Items), Is.Empty);
        Assert.That(new[] { shore.spawnBoat, shore.spawnBottle }, Is.All.Null);
        game.Run("lessons end");
        LevelRefreshManager.isForceResetTimer = true;
        game.Until(() => shore.spawnBoat is not null, "the boat");
        game.Until(() => rails.Any(static rail => rail.Items.Count > 0), "an offer");
    }

    [Test]
    public void ACampSavedBeforeLessonsExistedHasNone()
    {
        new RunningGame(Folder).StartUp().Close();
        File.Delete(Directory.GetFiles(Folder, "preferences.json", SearchOption.AllDirectories).Single());
        using var game = new RunningGame(Folder).StartUp(withLessons: true);
        game.Host.Frames(120);
        Assert.That((Lessons.IsTutoring(), GuidePlayManager.IsNoPlay), Is.EqualTo((false, true)));
        Assert.That(RevealedButtons.Where(button => !button.ActiveInHierarchy), Is.Empty);
        Assert.That(DrawnObject.GetDefObject("Zuvivi_Grass_0")!.Count(egg => egg.IsInADraggableState()), Is.EqualTo(3));
    }

    [Test]
    public void TheCommandEndsAllLessonsInTheMiddleOfOne()
    {
        using var game = new RunningGame(Folder).StartUp(withLessons: true);
        new Pupil(game).FollowUntil(() => LessonStage.Instance.WorldMask is not null);
        game.Run("lessons end");
        game.Host.Frames(120);
        Assert.That(
            (Lessons.IsTutoring(), UIManager.Instance!.CommonUI_Camera!.Enabled, CameraManager.Instance!.isLocked),
            Is.EqualTo((false, true, false))
        );
        Assert.That(RevealedButtons.Where(button => !button.ActiveInHierarchy), Is.Empty);
    }
}
