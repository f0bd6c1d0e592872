namespace Zuvivi.Tutorial;

internal static class LessonCommands
{
    [Command("lessons", "lessons end: finishes all lessons, shows the buttons that they reveal and silences tips")]
    internal static void Lessons(string what)
    {
        if (what != "end")
            throw new CommandException("Only \"lessons end\" is known.");
        UI_TutorManager.Instance.EndAllLessons();
    }

    [Command("lesson", "lesson Tip_AllAsleep: starts a lesson")]
    internal static void Lesson(string name)
    {
        var lessons = UI_TutorManager.Instance;
        if (lessons.UI_TutorData_?.IsDataNameExist(name) != true)
            throw new CommandException($"No lesson is called {name}.");
        if (lessons.IsTutoring())
            lessons.StopCurrentTutor();
        lessons.RunTutorWithName(name, forceRun: true);
    }

    [Command("tip", "tip Tip_ManySleep: shows a tip")]
    internal static void Tip(string id)
    {
        TomeTip.SetGuideControl(id);
        if (!TomeTip.ShowDialog(id))
            throw new CommandException($"No tip is called {id}.");
    }
}
