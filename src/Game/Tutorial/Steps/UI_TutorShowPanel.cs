namespace Zuvivi.Tutorial;

/// <summary>Opens a panel.</summary>
public sealed class UI_TutorShowPanel : UI_TutorAtomBaseData
{
    private string PanelName = "";
    private int showUILayer;
    private int showType;
    private int customDefine;
    private int animatorState;
    private float delayTime;

    /// <summary>The values of "customDefine" in the data.</summary>
    public enum CustomModalDialogDefine
    {
        None,
        ModalChooseLevelDefinition,
        DiscoveryMenuDefinition,
    }

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator)
    {
        Manager.After(delayTime, Manager.GoNextTutor);
        Manager.PlayAnimator(animator, animatorState);
        if (customDefine == (int)CustomModalDialogDefine.None)
            UIManager.Instance?.OpenUIPanel(PanelName, (UILayer)showUILayer, (ShowUIType)showType);
        else if (customDefine == (int)CustomModalDialogDefine.ModalChooseLevelDefinition)
            LevelManager.Instance?.ShowLevelPanel(ShowUIType.AddFirst);
    }

    public override void OnEndTutor(UI_TutorLayer layer) => Manager.SetCurrentTutorAnimObjState(false);

    public override void Check(ILessonNames names)
    {
        if (customDefine == (int)CustomModalDialogDefine.None)
            names.Template(PanelName);
    }

    protected override void Map(StepFields fields)
    {
        fields.Map("PanelName", ref PanelName);
        fields.Map("showUILayer", ref showUILayer);
        fields.Map("showType", ref showType);
        fields.Map("customDefine", ref customDefine);
        fields.Map("delayTime", ref delayTime);
        fields.Map("animatorState", ref animatorState);
    }
}
