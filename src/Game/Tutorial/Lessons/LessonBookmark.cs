namespace Zuvivi.Tutorial;

/// <summary>Where a lesson goes on that gave way to something else, or whose first steps the player doesn't need.</summary>
public sealed class LessonBookmark : SingletonClass<LessonBookmark>
{
    private const float LongestWait = 15;

    private LessonRow? lesson;
    private double putAt;
    private int step;
    private (Vector2 Place, float Zoom)? viewLeft;

    /// <summary>The running lesson goes on from here.</summary>
    public bool IsInRunning => lesson is not null && Order.Running == lesson;

    /// <summary>The running step comes before it, and was seen.</summary>
    public bool IsStepRepeated => IsInRunning && Lessons.GetCurrentRunningDataIndex() < step;

    /// <summary>The player still sees what the running lesson had shown him when he went on to a button: it has yet to give him his own view back.</summary>
    internal bool OwesView => IsInRunning && viewLeft is { } left && left == CameraManager.Instance?.CurrentView;

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;
    private static LessonOrder Order => LessonOrder.Instance;

    /// <summary>The running lesson gives way, and comes again from where it was unless only its last text was left.</summary>
    public void PutOffLesson()
    {
        if (Order.Running is not { } running)
            return;
        var text = LessonStage.Instance.Text;
        bool isRead = text.IsOpen && text.LeavePage();
        if (Lessons.IsLastStep && (isRead || running.IsPast?.Invoke() == true))
        {
            // It wouldn't come again, but its last text still can.
            var tip = isRead ? null : text.Tip;
            Lessons.FinishCurrentTutor();
            UIManager.ShowTip(() => tip?.Show());
            return;
        }
        int next = Lessons.GetCurrentRunningDataIndex() + (isRead ? 1 : 0);
        Lessons.LeaveUnfinished();
        Order.ComesAgain(running);
        Put(running, next);
        // Whoever has clicked a thing there goes on looking at it.
        if (PressRouter.Instance.Press is { Control: not null })
            viewLeft = CameraManager.Instance?.CurrentView;
    }

    internal void Put(LessonRow lesson, int step) => (this.lesson, this.step, putAt, viewLeft) = (lesson, step, Session.Clock.UnscaledTime, null);

    /// <summary>What was put off waits for the hand, but not forever.</summary>
    internal bool Waits(LessonRow lesson) => lesson == this.lesson && !InputManager.IsHandFree && Session.Clock.UnscaledTime - putAt <= LongestWait;

    /// <summary>The running lesson ends.</summary>
    internal void Finish()
    {
        if (IsInRunning)
            lesson = null;
    }
}
