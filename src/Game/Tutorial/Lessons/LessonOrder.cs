namespace Zuvivi.Tutorial;

/// <summary>Chooses the lesson that comes next, keeps what was put off, and holds the board in between.</summary>
public sealed class LessonOrder : SingletonClass<LessonOrder>
{
    internal const float SecondsToBreathe = 30;

    // New land is what the player wants to see first.
    private const float SecondsToLookAround = 3;
    private const float SecondsUntilReward = 3, SecondsForReward = 20;
    private const float SecondsBetweenNews = 180, LongestPutOff = 15;
    private const int LongestLockedSeconds = 5;

    private double mapClosedAt = double.NegativeInfinity, landCameAt = double.NegativeInfinity;
    private bool isMapClosed, hasBroughtNews, isBoardFreed;
    private int lockedSeconds;
    private (LessonRow Lesson, double At, int Step)? putOff;

    /// <summary>The running lesson was put off before.</summary>
    public bool IsResumed => putOff is { } before && Running == before.Lesson;

    /// <summary>The running lesson was put off after this step.</summary>
    public bool IsStepRepeated => IsResumed && Lessons.GetCurrentRunningDataIndex() < putOff!.Value.Step;

    /// <summary>A lesson is about to present a button: other icons let it go first.</summary>
    public bool IsButtonDue => IsAnyNext(LessonMoment.Button);

    /// <summary>A lesson is about to begin that waits for nothing but a quiet moment.</summary>
    public bool IsLessonDue => IsAnyNext(LessonMoment.Quiet);

    /// <summary>The level map has closed after a win, and a lesson is about to begin.</summary>
    public bool IsHomecomingLessonDue => isMapClosed && IsAnyNext(LessonMoment.Homecoming);

    /// <summary>What the won island has brought comes first, unless the player leaves it there.</summary>
    public bool IsRewardWaiting => Now - mapClosedAt is var seconds
        && (seconds < SecondsUntilReward || seconds < SecondsForReward && DrawnObject.Owned(CategoryID.LootOrbs).Count > 0);

    /// <summary>Between the scripted lessons the board refuses moves.</summary>
    public bool IsBoardLocked => Held != BoardHold.None;

    /// <summary>Before the first merges it refuses presses, too.</summary>
    public bool IsBoardClosed => Held == BoardHold.Presses;

    /// <summary>The next lesson goes on where the running one ends.</summary>
    internal bool IsFollowedAtOnce => Running is { } lesson && Array.Exists(LessonTable.Rows, next => next.FollowsAtOnce && next.After == lesson.Step && IsPending(next));

    /// <summary>A lesson waits that goes on where the last one has ended.</summary>
    internal static bool IsSequelDue => Array.Exists(LessonTable.Rows, static lesson => lesson.FollowsAtOnce && IsNext(lesson));

    /// <summary>The row of the running lesson; null for one that only its feature starts.</summary>
    internal LessonRow? Running => Lessons.IsTutoring() ? LessonTable.Find(Lessons.CurrentTutorName) : null;

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;
    private static double Now => Session.Clock.UnscaledTime;

    // Only the camp has these lessons.
    private BoardHold Held => isBoardFreed || !Game.InAHomeArea ? BoardHold.None : Array.Find(LessonTable.Holding, static lesson =>
        IsPending(lesson) && (lesson.Holds == BoardHold.Presses || IsOpen(lesson)))?.Holds ?? BoardHold.None;

    /// <summary>A win has brought the player home. Each homecoming has one lesson, but the first has enough to show.</summary>
    public void BeginHomecoming() => hasBroughtNews = false;

    /// <summary>The player has closed the level map.</summary>
    /// <returns>Whether a lesson follows.</returns>
    public bool EndHomecoming()
    {
        mapClosedAt = Now;
        // What is due only later waits for the next homecoming.
        return isMapClosed = !hasBroughtNews && !TutorRunQuery.IsFirstHomecoming && IsAnyNext(LessonMoment.Homecoming);
    }

    /// <summary>More land than the first has come: what was taught there is over.</summary>
    public static void LeaveFirstLand()
    {
        foreach (var lesson in LessonTable.Rows.Where(static lesson => lesson.IsOfFirstLand && IsPending(lesson)))
        {
            if (lesson.LastTip is { } tip)
                UIManager.ShowTip(() => TomeTip.GetTip(tip)?.Show());
            Lessons.UpdateTutorState(lesson.Step, false);
        }
    }

    /// <summary>A lesson about this item is still to come, and will point at it.</summary>
    public static bool IsAwaitedFor(DrawnObject item) => LessonTable.About(item.GetTemplateName) is { } lesson && IsPending(lesson);

    /// <summary>Once a second while new land comes.</summary>
    public void NoteNewLand() => landCameAt = Now;

    /// <summary>The player leaves the first lessons for something else: none of them keeps the board closed any more.</summary>
    public static void OpenBoard()
    {
        foreach (var lesson in LessonTable.Holding.Where(static lesson => lesson.Holds == BoardHold.Presses))
            Lessons.UpdateTutorState(lesson.Step, false);
    }

    /// <summary>The player has something else to do on the board.</summary>
    public void FreeBoard() => isBoardFreed = true;

    /// <summary>The running lesson gives way, and comes again from where it was unless only its last text was left.</summary>
    public void PutOff()
    {
        if (Running is not { } lesson)
            return;
        var text = Lessons.UI_TutorLayer_.guideTomeTipDlg;
        bool isRead = text.IsOpen && text.LeavePage();
        if (Lessons.IsLastStep && (isRead || lesson.IsPast?.Invoke() == true))
        {
            // It wouldn't come again, but its last text still can.
            var tip = isRead ? null : text.Tip;
            Lessons.FinishCurrentTutor();
            UIManager.ShowTip(() => tip?.Show());
            return;
        }
        int next = Lessons.GetCurrentRunningDataIndex() + (isRead ? 1 : 0);
        Lessons.LeaveUnfinished();
        if (lesson.Moment == LessonMoment.Homecoming)
            (isMapClosed, hasBroughtNews) = (true, false);
        putOff = (lesson, Now, next);
    }

    /// <summary>Once a second in a quiet moment, and right after a lesson.</summary>
    internal void BeginNext()
    {
        FreeLockedBoard();
        if (UI_TutorManager.IsFogLifting || !IsBoardLocked && Now - landCameAt < SecondsToLookAround)
            return;
        foreach (var lesson in LessonTable.Rows)
        {
            if (!IsPending(lesson) && Lessons.IsNewPlayer && lesson.IsLost?.Invoke() == true)
                Lessons.UpdateTutorState(lesson.Step, true);
            if (IsPending(lesson) && IsOpen(lesson) && lesson.IsPast?.Invoke() == true)
            {
                if (lesson.FirstStepWhenPast == 0)
                {
                    Skip(lesson);
                    continue;
                }
                if (!IsItsMoment(lesson))
                    continue;
                putOff = (lesson, Now, lesson.FirstStepWhenPast);
            }
            else if (!IsNext(lesson) || !IsItsMoment(lesson))
            {
                continue;
            }
            Begin(lesson);
            return;
        }
    }

    /// <summary>An item has come free of grey land.</summary>
    internal void BeginLessonAbout(DrawnObject item)
    {
        if (Lessons.IsTutoring() || !Game.InAHomeArea || LessonTable.About(item.GetTemplateName) is not { } lesson || !IsPending(lesson))
            return;
        if (lesson.IsPast?.Invoke() == true)
            Skip(lesson);
        else
            Lessons.RunTutorWithTutorStep(lesson.Step);
    }

    /// <summary>The texts are switched off, and this one belongs to a lesson: the lesson that goes on from there begins in its place.</summary>
    internal static bool BeginAfterSilenced(string tip)
    {
        if (Game.TutorialOn || Array.Find(LessonTable.Rows, next => next.FollowsAtOnce && next.After.ToString() == tip) is not { } lesson)
            return false;
        if (IsPending(lesson))
            Lessons.RunTutorWithTutorStep(lesson.Step);
        return true;
    }

    /// <summary>Something has happened that a lesson may wait for.</summary>
    /// <returns>Whether one comes, now or as soon as nothing else is going on.</returns>
    public bool Tell(LessonMoment moment)
    {
        if (Array.Find(LessonTable.Rows, lesson => lesson.Moment == moment && IsNext(lesson)) is not { } next)
            return false;
        Begin(next);
        return true;
    }

    /// <summary>Begins a lesson at its moment, also while the hand is busy: what it shows wouldn't wait.</summary>
    internal void BeginAfter(float seconds, TutorStep step) => DelayInvoke.DelayDo(() =>
    {
        if (!Lessons.IsTutoring() && Game.InAHomeArea && LessonTable.Find(step.ToString()) is { } lesson && IsNext(lesson))
            Begin(lesson);
    }, seconds);

    /// <summary>The running lesson ends.</summary>
    internal void Finish()
    {
        if (IsResumed)
            putOff = null;
    }

    private static bool IsPending(LessonRow lesson) => Lessons.IsPending(lesson.Step);

    private static bool IsOpen(LessonRow lesson) => (Lessons.IsNewPlayer || lesson.IsForAll) && (lesson.After is not { } before || !Lessons.IsPending(before));

    private static bool IsNext(LessonRow lesson) => IsPending(lesson) && IsOpen(lesson) && lesson.IsDue();

    private static bool IsAnyNext(LessonMoment moment) => Array.Exists(LessonTable.Rows, lesson => lesson.Moment == moment && IsNext(lesson));

    private static void Skip(LessonRow lesson)
    {
        Lessons.UpdateTutorState(lesson.Step, false);
        CommonUISystem.ShowButtonsOfFinishedLessons();
    }

    private bool IsItsMoment(LessonRow lesson) => !lesson.IsTold && lesson.Moment switch
    {
        LessonMoment.Homecoming => isMapClosed && InputManager.IsHandFree && (lesson.IsOfReward || !IsRewardWaiting),
        LessonMoment.News => Lessons.SecondsSinceLesson >= SecondsBetweenNews && HudNews.MayCome && InputManager.IsHandFree,
        LessonMoment.Button => Lessons.SecondsSinceLesson >= SecondsToBreathe && HudNews.MayCome && InputManager.IsHandFree,
        _ => lesson != putOff?.Lesson || InputManager.IsHandFree || Now - putOff.Value.At > LongestPutOff,
    };

    private void Begin(LessonRow lesson)
    {
        if (lesson.Moment == LessonMoment.Homecoming)
            (isMapClosed, hasBroughtNews) = (false, true);
        if (lesson.Start is { } start)
            start();
        else
            Lessons.RunTutorWithTutorStep(lesson.Step, lesson.IsForAll);
        if (lesson.CountsAtOnce)
            Lessons.UpdateTutorState(lesson.Step, false);
    }

    // Should the next scripted lesson not come, the board must not stay locked.
    private void FreeLockedBoard()
    {
        lockedSeconds = IsBoardLocked && !UI_TutorManager.IsFogLifting ? lockedSeconds + 1 : 0;
        isBoardFreed |= lockedSeconds > LongestLockedSeconds;
    }
}
