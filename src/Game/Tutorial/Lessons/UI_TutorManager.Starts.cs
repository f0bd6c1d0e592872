using System.Collections;
using static Zuvivi.Tutorial.TutorStep;

namespace Zuvivi.Tutorial;

// When the camp's lessons start.
public sealed partial class UI_TutorManager
{
    // Only camps saved with an earlier map have the nest on grey land.
    private const string GreyNestTip = "Tip_GreyNest", Nest = "Guide_Elf_Treant_Nest_Tutorial";
    private const float SecondsToNextLesson = 0.6f;
    private Routine? RoutineActivePop;

    /// <summary>Some fog area is lifting.</summary>
    public static bool IsFogLifting => Board.Instance?.m_fogMap?.FogAreas.Values.Any(static area => area.Exists() && area.isInCompletionPhase) == true;

    /// <summary>After a level the player has arrived only when the level map has opened.</summary>
    private static bool IsAtHome => Game.GameState == GameStateID.InLevel && Game.InAHomeArea && !Game.IsChangingScenes && UIManager.returnHomeCallBack is null;

    /// <summary>A lesson that starts now closes no panel and interrupts no drag.</summary>
    private bool IsQuietMoment => IsAtHome && !IsTutoring() && !UIManager.HasUI && !Component_IsModal.AreAnyPopupsShowing() && !UIPanel_TomeTipDialog.IsShowing
        && InputManager.IsHandFreeFor(IsBoardLocked ? 0 : InputManager.SecondsUntilTip);

    /// <summary>At each HUD reset: starts the next lesson as soon as no pop-up shows.</summary>
    public IEnumerator CheckTutor()
    {
        if (IsSwitchedOff)
            yield break;
        StartEggHints();
        yield return Wait.Seconds(0.1f);
        while (Component_IsModal.AreAnyPopupsShowing() || UIPanel_TomeTipDialog.IsShowing)
            yield return Wait.Seconds(0.2f);
        if (Game.GameState != GameStateID.InLevel)
            yield break;
        if (Game.InAHomeArea)
        {
            CheckNewPlayer();
            CommonUISystem.ShowButtonsOfFinishedLessons();
        }
        UpdateCheckTutor();
        RoutineActivePop?.Stop();
        RoutineActivePop = CommonUISystem.Instance?.StartRoutine(CheckHomeAutoPushUI());
    }

    /// <summary>Starts a lesson as soon as nothing else is going on, unless it is done by then.</summary>
    public void RunTutorLater(TutorStep step) => UI_TutorLayer_.StartRoutine(RunWhenQuiet(step));

    /// <summary>Once a second, and right after a lesson.</summary>
    public void UpdateCheckTutor()
    {
        if (IsFogLifting)
            Order.NoteNewLand();
        if (IsSwitchedOff || !IsQuietMoment || !GuidePlayManager.IsNoPlay || ShowTipOfGreyNest())
            return;
        Order.BeginNext();
    }

    /// <summary>Whether the elves are strong enough for the first visit to the neighbours.</summary>
    public bool CheckFriendTutor(int zuviviPower) => Game.InAHomeArea && zuviviPower >= FirestoreSocialDataManager.openPower && NetworkHelper.isGetServerSuccess;

    /// <param name="otherAction">Runs right before the lesson.</param>
    public void CheckDailyTaskTutor(Action? otherAction) => UIManager.ShowWhenHandIsFree(canChangeScene: false, () =>
    {
        if (IsTutoring() || !GetTutorState(Tip_DailyTask))
            return;
        DelayInvoke.DelayDo(() =>
        {
            // Another lesson or button may have come meanwhile, or the player has left; it is asked for again.
            if (IsTutoring() || !GetTutorState(Tip_DailyTask) || !Game.InAHomeArea || !HudNews.MayCome)
                return;
            // After a won level the map opens at this very moment, and the lesson would close it.
            if (UIManager.HasUI || UIManager.returnHomeCallBack is not null)
            {
                CheckDailyTaskTutor(otherAction);
                return;
            }
            otherAction?.Invoke();
            RunTutorWithTutorStep(Tip_DailyTask);
        }, 1);
    });

    /// <summary>Waits until the lessons that pop-ups must not disturb are over. It opens nothing so far.</summary>
    public IEnumerator CheckHomeAutoPushUI()
    {
        if (GetTutorState(Tip_AllAsleep) || !IsAtHome)
            yield break;
        yield return Wait.Until(() => !GetTutorState(Tip_QuestGiver) && !IsTutoring());
    }

    public IEnumerator WaitForPopupsThenShowQuestGiver()
    {
        yield return Wait.Seconds(1);
        yield return Wait.Until(() => !Game.InAHomeArea || IsQuietMoment);
        if (!Game.InAHomeArea)
            yield break;
        yield return Wait.Seconds(0.1f);
        if (Game.DailyQuestManager is not { HasQuest: true })
        {
            UpdateTutorState(Tip_QuestGiver, false);
        }
        else if (IsQuietMoment)
        {
            UIManager.QuitBgBlur();
            RunTutorWithTutorStep(Tip_QuestGiver);
        }
    }

    private bool ShowTipOfGreyNest() => IsNewPlayer && GetTutorState(Tome_TapEggNests) && !TomeTip.EverViewed(GreyNestTip) && !IsFogLifting
        && DrawnObject.GetDefObject(Nest) is [{ Dead: true, InFog: false }, ..] && TomeTip.ShowDialog(GreyNestTip);

    private IEnumerator RunWhenQuiet(TutorStep step)
    {
        yield return Wait.Until(() => IsQuietMoment);
        if (GetTutorState(step))
            RunTutorWithTutorStep(step);
    }

    private IEnumerator LookForNextLesson()
    {
        if (!LessonOrder.IsSequelDue)
            yield return Wait.Seconds(SecondsToNextLesson);
        UpdateCheckTutor();
    }
}
