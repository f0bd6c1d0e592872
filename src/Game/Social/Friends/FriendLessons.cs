namespace Zuvivi.Social;

/// <summary>Starts the lessons that follow the one about the friends button.</summary>
internal static class FriendLessons
{
    /// <param name="finished">The number of the friend lesson that must have ended last.</param>
    public static void RunAfter(int finished, TutorStep step)
    {
        if (UI_TutorManager.finishFriendTutorIndex == finished && UI_TutorManager.Instance is var lessons && !lessons.IsTutoring() && lessons.GetTutorState(step))
            lessons.RunTutorWithTutorStep(step, forceRun: true);
    }
}
