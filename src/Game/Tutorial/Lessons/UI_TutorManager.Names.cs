namespace Zuvivi.Tutorial;

// What features ask the lessons and steps ask for, answered by classes of their own.
public sealed partial class UI_TutorManager
{
    public const string SaveKey = LessonRecord.SaveKey;
    public const string FirstPlayKey = LessonRecord.FirstPlayKey;

    public bool IsNewPlayer => Record.IsNewPlayer;

    /// <summary>The camp began in this run of the program.</summary>
    public bool IsFirstVisit => Record.IsFirstVisit;

    public bool loadCloadTutorDataSuccess => Record.loadCloadTutorDataSuccess;

    public int tutorAfterFreshManCount
    {
        get => Record.tutorAfterFreshManCount;
        set => Record.tutorAfterFreshManCount = value;
    }

    public float countDownTimer => Record.countDownTimer;

    /// <summary>For tests, scenes and scripts: this run starts no lesson, tip or level opener by itself.</summary>
    public bool IsSwitchedOff
    {
        get => Record.IsSwitchedOff;
        set => Record.IsSwitchedOff = value;
    }

    /// <summary>Between the scripted lessons the board refuses moves.</summary>
    public bool IsBoardLocked => BoardLock.Instance.IsLocked;

    /// <summary>It is made on first use, and outlives scene changes.</summary>
    public UI_TutorLayer UI_TutorLayer_ => Stage.Layer;

    /// <summary>The parent of highlighted copies and of panels on the tutorial layer.</summary>
    public SceneObject tutorUIPanel => UIManager.TutorLayerRoot;

    private static LessonRecord Record => LessonRecord.Instance;
    private static LessonStage Stage => LessonStage.Instance;

    /// <summary>The lesson is still to come, or runs for the first time.</summary>
    public bool IsPending(TutorStep step) => Record.IsPending(step);

    /// <param name="state">True for pending.</param>
    public void UpdateTutorState(TutorStep step, bool state) => Record.UpdateTutorState(step, state);

    public void UpdateTutorState(string name, bool state) => Record.UpdateTutorState(name, state);

    public bool CheckNewPlayer() => Record.CheckNewPlayer();

    public void DisableAllTutor() => Record.DisableAllTutor();

    public void ResetCountDownTimer() => Record.ResetCountDownTimer();

    public Dictionary<string, int> GetSaveData() => Record.GetSaveData();

    public void ParseSaveData(string? json) => Record.ParseSaveData(json);

    public bool IsCurrentTutorShowingTip() => Stage.IsTextOpen;

    public ControlCopy HighLightUIItem(SceneObject originItem, float delayHighlightTime = 0, bool originRestoreInactive = false) =>
        Stage.HighLightUIItem(originItem, delayHighlightTime, originRestoreInactive);

    public void EndHightLightUI() => Stage.EndHightLightUI();

    public void CheckIfNeedHighLight() => Stage.CheckIfNeedHighLight();

    public void ShowTomeTip(string tipId, float goNextTutorDelay, List<StepPausePoint> stepPausePointList) =>
        Stage.ShowTomeTip(tipId, goNextTutorDelay, stepPausePointList);

    public Component_FingelGuide ShowWorldMask(
        Vector3 position,
        Vector2[] poly,
        List<DrawnObject> targetObjList,
        bool digHoleMask,
        (Vector3 From, Vector3 To)? move = null
    ) => Stage.ShowWorldMask(position, poly, targetObjList, digHoleMask, move);

    public void HideWorldMask() => Stage.HideWorldMask();

    public void SetCurrentTutorAnimObjState(bool state) => Stage.SetCurrentTutorAnimObjState(state);

    public void PlayAnimator(TutorAnimator? animator, int animatorState, float delay = 0) =>
        Stage.PlayAnimator(animator, animatorState, delay);

    public static void SetUICameraState(bool state) => LessonStage.SetUICameraState(state);

    public void UpdateFallenStarTutor() => MergeHints.Instance.FlashForGoals();
}
