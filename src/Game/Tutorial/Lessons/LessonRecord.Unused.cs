namespace Zuvivi.Tutorial;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class LessonRecord
{
    public void CheckElvesBookBegin() => UpdateTutorState(TutorStep.Tip_ElvesBook_2, false);
}
