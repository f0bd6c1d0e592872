namespace Zuvivi.Tests.Tutorial;

/// <summary>Reads a lesson's tip, follows its finger and clicks where its hand points.</summary>
/// <param name="move">Which of a merge's lit items it brings to which other one, in place of the drag that the finger shows.</param>
internal sealed class LessonFollower(ScriptedHand hand, (int Item, int Equal)? move = null)
{
    private static UI_TutorManager Lessons => UI_TutorManager.Instance;

    /// <summary>How many drags the finger has shown.</summary>
    public int Drags { get; private set; }

    /// <summary>Does the next thing that is shown; false when nothing is.</summary>
    public bool Act()
    {
        if (Lessons.IsCurrentTutorShowingTip() || UIPanel_TomeTipDialog.IsShowing)
        {
            // Sooner, nobody has noticed the text.
            hand.Wait(32);
            hand.Tap(new Vector2(Screen.Width / 2f, Screen.Height / 2f));
        }
        else if (
            (LessonStage.Instance.WorldMask?.Move ?? GuidePlayManager.Finger?.Move) is var (from, to)
            && !UIManager.HasUI
            && !UIManager.IsBusy
        )
        {
            Drags++;
            if (move is var (item, equal) && LessonStage.Instance.WorldMask is { LitItems: var lit })
                (from, to) = (lit[item].Position3D, lit[equal].Position3D);
            hand.Drag(
                OnScreen(ScriptedHand.PixelOf(from + new Vector3(0, 0.2f, 0))),
                OnScreen(ScriptedHand.PixelOf(to + new Vector3(0, 0.2f, 0)))
            );
            hand.Wait(Lessons.IsTutoring() ? 20 : 90);
        }
        else if (LessonStage.Instance.WorldMask is { ClickPoint: { } point, WantsDoubleClick: var twice })
        {
            hand.Tap(OnScreen(ScriptedHand.PixelOf(point)));
            if (twice)
                hand.Tap(point);
        }
        else if (LessonStage.Instance.Highlight is { } copy)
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

    private static Vector2 OnScreen(Vector2 pixel) =>
        new Rect(0, 0, Screen.Width, Screen.Height).Contains(pixel)
            ? pixel
            : throw new InvalidOperationException($"{Lessons.CurrentTutorName} points off the screen.");
}
