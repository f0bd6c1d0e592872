namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public sealed partial class LessonRecord
{
    public void CheckElvesBookBegin() => UpdateTutorState(TutorStep.Tip_ElvesBook_2, false);
}
