namespace Zuvivi.Tutorial;

/// <summary>Removes the world mask.</summary>
public sealed class UI_TutorHideWorldMask : UI_TutorAtomBaseData
{
    private float GoNextTutorTime;
    private int animatorState;

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator)
    {
        layer.MaskLayer_.Alpha = 0;
        layer.IsMaskOn = true;
        Manager.HideWorldMask();
        Manager.PlayAnimator(animator, animatorState);
        Manager.GoNextAfter(GoNextTutorTime);
    }

    public override void OnEndTutor(UI_TutorLayer layer) => Manager.SetCurrentTutorAnimObjState(false);

    protected override void Map(StepFields fields)
    {
        fields.Map("GoNextTutorTime_", ref GoNextTutorTime);
        fields.Map("animatorState", ref animatorState);
    }
}
