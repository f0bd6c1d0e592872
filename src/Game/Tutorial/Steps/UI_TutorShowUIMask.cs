namespace Zuvivi.Tutorial;

/// <summary>Fades the mask in.</summary>
public sealed class UI_TutorShowUIMask : UI_TutorAtomBaseData
{
    private float FadeInTime_ = 0.5f;
    private float StartAlpha_;
    private float EndAlpha_ = 0.8f;
    private float GoNextTutorTime_;
    private bool KeepStartAlpha_;

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator)
    {
        layer.IsMaskOn = true;
        if (!KeepStartAlpha_)
            layer.MaskLayer_.Alpha = StartAlpha_;
        layer.FadeMask(EndAlpha_, FadeInTime_, () => Manager.GoNextAfter(GoNextTutorTime_));
    }

    protected override void Map(StepFields fields)
    {
        fields.Map("FadeInTime_", ref FadeInTime_);
        fields.Map("KeepStartAlpha_", ref KeepStartAlpha_);
        fields.Map("StartAlpha_", ref StartAlpha_);
        fields.Map("EndAlpha_", ref EndAlpha_);
        fields.Map("GoNextTutorTime_", ref GoNextTutorTime_);
    }
}
