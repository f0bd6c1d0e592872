namespace Zuvivi.Tutorial;

/// <summary>Chooses the lesson that comes next.</summary>
public sealed class LessonOrder : SingletonClass<LessonOrder>
{
    internal const float SecondsToBreathe = 30;

    // New land is what the player wants to see first.
    private const float SecondsToLookAround = 3;
    private const float SecondsUntilReward = 3;
    private const float SecondsForReward = 20;
    private const float SecondsBetweenNews = 180;

    private double mapClosedAt = double.NegativeInfinity;
    private double landCameAt = double.NegativeInfinity;
    private bool isMapClosed;
    private bool hasBroughtNews;

    /// <summary>A lesson is about to present a button: other icons let it go first.</summary>
    public bool IsButtonDue => IsAnyNext(LessonMoment.Button);

    /// <summary>A lesson is about to begin that waits for nothing but a quiet moment.</summary>
    public bool IsLessonDue => IsAnyNext(LessonMoment.Quiet);

    /// <summary>The level map has closed after a win, and a lesson is about to begin.</summary>
    public bool IsHomecomingLessonDue => isMapClosed && IsAnyNext(LessonMoment.Homecoming);

    /// <summary>What the won island has brought comes first, unless the player leaves it there.</summary>
    public bool IsRewardWaiting =>
        Now - mapClosedAt is var seconds
        && (seconds < SecondsUntilReward || seconds < SecondsForReward && DrawnObject.Owned(CategoryID.LootOrbs).Count > 0);

    /// <summary>The next lesson goes on where the running one ends.</summary>
    internal bool IsFollowedAtOnce =>
        Running is { } lesson && Array.Exists(LessonTable.Rows, next => next.FollowsAtOnce && next.After == lesson.Step && next.IsPending);

    /// <summary>A lesson waits that goes on where the last one has ended.</summary>
    internal static bool IsSequelDue => Array.Exists(LessonTable.Rows, static lesson => lesson.FollowsAtOnce && lesson.IsNext);

    /// <summary>The row of the running lesson; null for one that only its feature starts.</summary>
    internal LessonRow? Running => Lessons.IsTutoring() ? LessonTable.Find(Lessons.CurrentTutorName) : null;

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;
    private static double Now => Session.Clock.UnscaledTime;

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
        foreach (var lesson in LessonTable.Rows.Where(static lesson => lesson.IsOfFirstLand && lesson.IsPending))
        {
            if (lesson.LastTip is { } tip)
                UIManager.ShowTip(() => TomeTip.GetTip(tip)?.Show());
            Lessons.UpdateTutorState(lesson.Step, false);
        }
    }

    /// <summary>A lesson about this item is still to come, and will point at it.</summary>
    public static bool IsAwaitedFor(DrawnObject item) => LessonTable.About(item.GetTemplateName) is { } lesson && lesson.IsPending;

    /// <summary>Once a second while new land comes.</summary>
    public void NoteNewLand() => landCameAt = Now;

    /// <summary>The running lesson gives way to something else.</summary>
    internal void ComesAgain(LessonRow lesson)
    {
        if (lesson.Moment == LessonMoment.Homecoming)
            (isMapClosed, hasBroughtNews) = (true, false);
    }

    /// <summary>Once a second in a quiet moment, and right after a lesson.</summary>
    internal void BeginNext()
    {
        BoardLock.Instance.CheckTime();
        if (
            UI_TutorManager.IsFogLifting
            || LessonBookmark.Instance.Waits
            || !BoardLock.Instance.IsLocked && Now - landCameAt < SecondsToLookAround
        )
            return;
        foreach (var lesson in LessonTable.Rows)
        {
            if (!lesson.IsPending && Lessons.IsNewPlayer && lesson.IsLost?.Invoke() == true)
                Lessons.UpdateTutorState(lesson.Step, true);
            if (lesson.IsOvertaken)
            {
                if (lesson.FirstStepWhenPast == 0)
                {
                    Skip(lesson);
                    continue;
                }
                if (!IsItsMoment(lesson))
                    continue;
                LessonBookmark.Instance.Put(lesson, lesson.FirstStepWhenPast);
            }
            else if (!lesson.IsNext || !IsItsMoment(lesson))
            {
                continue;
            }
            else if (lesson.HasTextLeft)
            {
                LessonBookmark.Instance.PutAtLastText(lesson);
            }
            Begin(lesson);
            return;
        }
    }

    /// <summary>The texts are switched off, and this one belongs to a lesson: the lesson that goes on from there comes without it.</summary>
    internal static bool PassSilenced(string tip)
    {
        if (
            Game.TutorialOn
            || Array.Find(LessonTable.Rows, next => next.FollowsAtOnce && next.After.ToString() == tip) is not { After: { } lesson }
        )
            return false;
        Lessons.UpdateTutorState(lesson, false);
        return true;
    }

    /// <summary>Something has happened that a lesson may wait for.</summary>
    /// <returns>Whether one comes, now or as soon as nothing else is going on.</returns>
    public bool Tell(LessonMoment moment)
    {
        if (Array.Find(LessonTable.Rows, lesson => lesson.Moment == moment && lesson.IsNext) is not { } next)
            return false;
        Begin(next);
        return true;
    }

    /// <summary>The lesson whose turn it is after the running one, and its step that lets the player drag this item. Of the running one only the way out may be left.</summary>
    internal (LessonRow Lesson, int Step)? FindDragAhead(DrawnObject item)
    {
        if (
            Running is not { } running
            || !Lessons.IsOnWayOut
            || Array.Find(LessonTable.Rows, next => next.After == running.Step && next.IsPending && next.IsDue()) is not { } next
        )
            return null;
        int step = Lessons
            .UI_TutorData_?.GetTutorAtomData(next.Name)
            ?.dataList_.FindIndex(step =>
                step is UI_TutorShowWorldMask board && board.LetsTake(item) && board.FindItems()?.Contains(item) == true
            )
            ?? -1;
        return step < 0 ? null : (next, step);
    }

    /// <summary>The player does already what the next lesson is about.</summary>
    internal void GoAheadTo(LessonRow lesson, int step)
    {
        Lessons.FinishCurrentTutor();
        LessonBookmark.Instance.Put(lesson, step);
        Begin(lesson);
    }

    private static bool IsAnyNext(LessonMoment moment) =>
        Array.Exists(LessonTable.Rows, lesson => lesson.Moment == moment && lesson.IsNext);

    private static void Skip(LessonRow lesson)
    {
        Lessons.UpdateTutorState(lesson.Step, false);
        CommonUISystem.ShowButtonsOfFinishedLessons();
    }

    private bool IsItsMoment(LessonRow lesson) =>
        !lesson.IsTold
        && lesson.Moment switch
        {
            LessonMoment.Homecoming => isMapClosed && InputManager.IsHandFree && (lesson.IsOfReward || !IsRewardWaiting),
            LessonMoment.News => Lessons.SecondsSinceLesson >= SecondsBetweenNews && HudNews.MayCome && InputManager.IsHandFree,
            LessonMoment.Button => Lessons.SecondsSinceLesson >= SecondsToBreathe && HudNews.MayCome && InputManager.IsHandFree,
            _ => true,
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
}
