namespace Zuvivi.Tutorial;

/// <summary>Plays the lesson's animation and waits for a click anywhere.</summary>
public sealed class UI_TutorAnimation : UI_TutorAtomBaseData
{
    private int animatorState;
    private UI_TutorClick? ControlObject;

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator)
    {
        if (animator is null)
        {
            Manager.SkipStep("the lesson has no animator");
            return;
        }
        animator.SetActive(true);
        animator.TouchArea.SetActive(true);
        ControlObject = animator.TouchArea.GetOrAdd<UI_TutorClick>();
        (ControlObject.OnClick, ControlObject.Enable) = (Manager.GoNextTutor, true);
        Manager.PlayAnimator(animator, animatorState);
    }

    public override void OnEndTutor(UI_TutorLayer layer) => ControlObject.OrNone()?.SetActive(false);

    protected override void Map(StepFields fields) => fields.Map("animatorState", ref animatorState);
}
