using System.Collections;
using static Zuvivi.Tutorial.TutorStep;

namespace Zuvivi.Tutorial;

/// <summary>Lessons that begin in a way of their own.</summary>
internal static partial class LessonStarts
{
    // Only camps saved with an earlier map have the nest on grey land.
    private const string GreyNestTip = "Tip_GreyNest";
    private const string Nest = "Guide_Elf_Treant_Nest_Tutorial";

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;

    /// <param name="first">Runs right before the lesson.</param>
    public static void TeachTasks(Action? first) => UIManager.ShowWhenHandIsFree(canChangeScene: false, () =>
        {
            if (Lessons.IsTutoring() || !Lessons.IsPending(Tip_DailyTask))
                return;
            DelayInvoke.DelayDo(
                () =>
                {
                    // Another lesson or button may have come meanwhile, or the player has left; it is asked for again.
                    if (Lessons.IsTutoring() || !Lessons.IsPending(Tip_DailyTask) || !Game.InAHomeArea || !HudNews.MayCome)
                        return;
                    // After a won level the map opens at this very moment, and the lesson would close it.
                    if (!Lessons.IsQuietMoment)
                    {
                        TeachTasks(first);
                        return;
                    }
                    first?.Invoke();
                    Lessons.RunTutorWithTutorStep(Tip_DailyTask);
                },
                1
            );
        });

    /// <summary>The elves sleep on, so it can wait for the hand.</summary>
    public static void TeachWaking() => Game.Instance?.StartRoutine(WaitAndTeachWaking());

    public static IEnumerator WaitForPopUps()
    {
        if (Lessons.IsPending(Tip_AllAsleep) || !UI_TutorManager.IsAtHome)
            yield break;
        yield return Wait.Until(static () => !Lessons.IsPending(Tip_QuestGiver) && !Lessons.IsTutoring());
    }

    private static IEnumerator WaitAndTeachWaking()
    {
        yield return Wait.Seconds(0.1f);
        while (Lessons.IsTutoring())
            yield return null;
        yield return Wait.Seconds(0.1f);
        UIManager.ShowWhenHandIsFree(
            canChangeScene: false,
            static () =>
            {
                // It comes with another night if somebody is up again.
                if (
                    !Lessons.IsPending(Tip_AwakeElf)
                    || !Game.InAHomeArea
                    || Game.GameState != GameStateID.InLevel
                    || !Component_MonsterHome.AreAllInBed
                )
                    return;
                Lessons.RunTutorWithTutorStep(Tip_AwakeElf);
                Lessons.UpdateTutorState(Tip_AwakeElf, false);
            },
            Waiting.Undated
        );
    }

    public static bool ShowTipOfGreyNest() =>
        Lessons.IsNewPlayer
        && Lessons.IsPending(Tome_TapEggNests)
        && !TomeTip.EverViewed(GreyNestTip)
        && !UI_TutorManager.IsFogLifting
        && DrawnObject.GetDefObject(Nest) is [{ Dead: true, InFog: false }, ..]
        && TomeTip.ShowDialog(GreyNestTip);
}
