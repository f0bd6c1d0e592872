namespace Zuvivi.Tutorial;

/// <summary>Clears everything and ends the lesson. Steps after it never run.</summary>
public sealed class UI_TutorEnd : UI_TutorAtomBaseData
{
    private float delayTime = 0.5f;

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator)
    {
        if (delayTime > 0)
            Manager.After(delayTime, Manager.FinishCurrentTutor);
        else
            Manager.FinishCurrentTutor();
    }

    protected override void Map(StepFields fields) => fields.Map("delayTime", ref delayTime);
}
