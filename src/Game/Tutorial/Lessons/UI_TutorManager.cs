namespace Zuvivi.Tutorial;

/// <summary>Runs the lessons, and knows which are still to come.</summary>
[Pending]
public sealed partial class UI_TutorManager : SingletonClass<UI_TutorManager>
{
    [Pending] public System.Collections.IEnumerator CheckTutor() { yield break; }

    public string CurrentTutorName => "";

    /// <summary>What panels that belong to a lesson stand under.</summary>
    public SceneObject tutorUIPanel => UIManager.TutorLayerRoot;

    public bool IsTutoring() => false;

    /// <summary>True while the lesson is still to come.</summary>
    public bool GetTutorState(TutorStep step) => false;

    public void UpdateTutorState(TutorStep step, bool state)
    {
    }

    public void RunTutorWithTutorStep(TutorStep step, bool forceRun = false)
    {
    }

    public void GoNextTutor()
    {
    }

    [Pending] public void UpdateCheckTutor() { }
    [Pending] public void UpdateFallenStarTutor() { }
    [Pending] public void DisableAllTutor() { }
    [Pending] public bool CheckNewPlayer() => false;

    [Pending] public void CheckFriendTutor(int power) { }
}
