namespace Zuvivi.Tutorial;

/// <summary>Shows a tip and waits until it is read.</summary>
public sealed class UI_TutorShowTips : UI_TutorAtomBaseData
{
    private string tipId = "";
    private float TouchGoNextTutorDelayTime;
    private float AutoGoNextTutorTime;
    private List<StepPausePoint> stepPausePointList = [];
    private string speaksOf = "";

    /// <summary>A control that the text must leave in sight, where there is one.</summary>
    public SceneObject? SpokenOf => speaksOf.Length > 0 ? LessonStage.FindControl(speaksOf) : null;

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator)
    {
        layer.IsMaskOn = true;
        if (AutoGoNextTutorTime > 0)
            Manager.After(AutoGoNextTutorTime, Manager.GoNextTutor);
        Manager.ShowTomeTip(tipId, TouchGoNextTutorDelayTime, stepPausePointList);
    }

    public override void OnEndTutor(UI_TutorLayer layer)
    {
        layer.guideTomeTipDlg.Close();
        Manager.EndHightLightUI();
    }

    public override void Check(ILessonNames names)
    {
        names.Tip(tipId);
        if (speaksOf.Length > 0)
            names.Control(speaksOf);
        foreach (var point in stepPausePointList.Where(static point => point.HighLightPoint.Length > 0))
            names.Control(point.HighLightPoint);
    }

    protected override void Map(StepFields fields)
    {
        fields.Map("tipId", ref tipId);
        fields.Map("TouchGoNextTutorDelayTime", ref TouchGoNextTutorDelayTime);
        fields.Map("AutoGoNextTutorTime", ref AutoGoNextTutorTime);
        fields.Map("stepPausePointList", ref stepPausePointList);
        fields.Map("speaksOf", ref speaksOf);
    }
}
