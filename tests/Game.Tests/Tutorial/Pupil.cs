using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Tutorial;

/// <summary>A player who does only what a lesson shows: reads the tip, follows the finger, clicks where the hand points.</summary>
internal sealed class Pupil(RunningGame game, bool isFinger = false)
{
    private readonly ScriptedHand hand = new() { IsFinger = isFinger };

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;

    /// <summary>The lessons met so far, in order.</summary>
    public List<string> Met { get; } = [];

    /// <summary>How many drags the finger has shown.</summary>
    public int Drags { get; private set; }

    /// <summary>Follows lessons until something is so, and fails after 12,000 frames.</summary>
    public void FollowUntil(Func<bool> condition, Action? whileFree = null)
    {
        for (int end = Session.Clock.FrameCount + 12000; !condition();)
        {
            Assert.That(Session.Clock.FrameCount, Is.LessThan(end), $"stuck in \"{Lessons.CurrentTutorName}\" at step {Lessons.GetCurrentRunningDataIndex()} after {string.Join(", ", Met)}");
            if (Lessons.IsTutoring() && Met.LastOrDefault() != Lessons.CurrentTutorName)
                Met.Add(Lessons.CurrentTutorName);
            if (!Act() && !Lessons.IsTutoring())
                whileFree?.Invoke();
            game.Host.Frames(4);
        }
    }

    public void Finish(TutorStep lesson, Action? whileFree = null) => FollowUntil(() => !Lessons.GetTutorState(lesson) && !Lessons.IsRunThisTutorNow(lesson), whileFree);

    private bool Act()
    {
        if (Lessons.IsCurrentTutorShowingTip() || UIPanel_TomeTipDialog.IsShowing)
        {
            hand.Tap(new Vector2(Screen.Width / 2f, Screen.Height / 2f));
        }
        else if ((Lessons.WorldMask?.Move ?? GuidePlayManager.Finger?.Move) is var (from, to) && !UIManager.HasUI && !UIManager.IsBusy)
        {
            Drags++;
            hand.Drag(OnScreen(ScriptedHand.PixelOf(from + new Vector3(0, 0.2f, 0))), OnScreen(ScriptedHand.PixelOf(to + new Vector3(0, 0.2f, 0))));
            game.Host.Frames(Lessons.IsTutoring() ? 20 : 90);
        }
        else if (Lessons.WorldMask is { ClickPoint: { } point, WantsDoubleClick: var twice })
        {
            hand.Tap(OnScreen(ScriptedHand.PixelOf(point)));
            if (twice)
                hand.Tap(point);
        }
        else if (Lessons.Highlight is { } copy)
        {
            hand.Tap(OnScreen(ScriptedHand.PixelOf(ControlCopy.ButtonOf(copy.Copy)!)));
        }
        else if (UIManager.GetCurrentActiveUI() is UIPanel_LevelWinTargetInfoPanel)
        {
            hand.Type(Key.Escape);
        }
        else
        {
            return false;
        }
        return true;
    }

    private static Vector2 OnScreen(Vector2 pixel)
    {
        Assert.That(new Rect(0, 0, Screen.Width, Screen.Height).Contains(pixel), Is.True, $"{Lessons.CurrentTutorName} points off the screen");
        return pixel;
    }
}
