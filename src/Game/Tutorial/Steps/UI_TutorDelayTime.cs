namespace Zuvivi.Tutorial;

/// <summary>Waits, for one frame at least.</summary>
public sealed class UI_TutorDelayTime : UI_TutorAtomBaseData
{
    private float DelayTime_ = 0.5f;

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator) => Manager.After(DelayTime_, Manager.GoNextTutor);

    protected override void Map(StepFields fields) => fields.Map("DelayTime_", ref DelayTime_);
}
