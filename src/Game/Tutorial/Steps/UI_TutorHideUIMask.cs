namespace Zuvivi.Tutorial;

/// <summary>Fades the mask out. From then on clicks reach the game.</summary>
public sealed class UI_TutorHideUIMask : UI_TutorAtomBaseData
{
    private float fadeOutTime = 0.5f;
    private float EndAlpha_ = 0.8f;

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator) => layer.FadeMask(EndAlpha_, fadeOutTime, () =>
        {
            layer.IsMaskOn = false;
            Manager.GoNextTutor();
        });

    protected override void Map(StepFields fields)
    {
        fields.Map("fadeOutTime", ref fadeOutTime);
        fields.Map("EndAlpha_", ref EndAlpha_);
    }
}
