using System.Collections;

namespace Zuvivi.Tutorial;

// Members of the agreed interface that the game itself doesn't use.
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
