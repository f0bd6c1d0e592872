using System.Collections;

namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public sealed partial class UI_TutorManager
{
    public string? GetCurrentTutorDataName() => CurrentRunningTutorData_?.Name;

    public void RunTutorWithIndex(int index) => RunTutorWithName($"Level{index}", false);

    public IEnumerator WaitForPopupsThenShowQuestGiver() => LessonStarts.TeachShip();

    public static int finishFriendTutorIndex => FriendLessons.CountDone;

    public bool GetTutorState(TutorStep step) => IsPending(step);

    public void CheckElvesBookBegin() => Record.CheckElvesBookBegin();

    public IEnumerator CheckMergeEggTip() => MergeHints.Instance.FlashEggs();
}
