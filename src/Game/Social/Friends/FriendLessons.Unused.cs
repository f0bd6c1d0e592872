namespace Zuvivi.Social;

// The game itself doesn't call these.
internal static partial class FriendLessons
{
    /// <summary>How many of the first three are done.</summary>
    public static int CountDone =>
        Enumerable.Range(0, 3).TakeWhile(static index => !UI_TutorManager.Instance.IsPending(TutorStep.Tip_Friend_1 + index)).Count();
}
