using System.Collections;
using static Zuvivi.Tutorial.TutorStep;

namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
internal static partial class LessonStarts
{
    public static IEnumerator TeachShip()
    {
        yield return Wait.Seconds(1);
        yield return Wait.Until(static () => !Game.InAHomeArea || Lessons.IsQuietMoment);
        if (!Game.InAHomeArea)
            yield break;
        yield return Wait.Seconds(0.1f);
        if (Game.DailyQuestManager is not { HasQuest: true })
        {
            Lessons.UpdateTutorState(Tip_QuestGiver, false);
        }
        else if (Lessons.IsQuietMoment)
        {
            UIManager.QuitBgBlur();
            Lessons.RunTutorWithTutorStep(Tip_QuestGiver);
        }
    }
}
