using System.Collections;

namespace Zuvivi.Tutorial;

/// <summary>Waits for a click on a control, or anywhere, without highlighting it.</summary>
public sealed class UI_TutorPanelView : UI_TutorAtomBaseData
{
    private const float InputPause = 0.75f;

    private string PanelName = "";
    private string controlName = "";
    private float panelDelay;
    private float delayTime;
    private int animatorState = -1;
    private UI_TutorClick? tutorClick;

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator)
    {
        var control =
            controlName.Length == 0 ? animator?.TouchArea : LessonStage.FindControl(controlName, VoskUIManager.Instance.GetUIRoot());
        if (control is null || ControlCopy.ButtonOf(control) is not { } button)
        {
            Manager.SkipStep($"no button at \"{controlName}\"");
            return;
        }
        if (controlName.Length > 0)
            layer.IsMaskOn = false;
        else
            Manager.SetCurrentTutorAnimObjState(true);
        control.SetActive(true);
        var click = tutorClick = button.GetOrAdd<UI_TutorClick>();
        (click.Enable, click.OnClick) = (panelDelay <= 0, Clicked);
        Manager.After(panelDelay, () => click.Enable = true);
        Manager.PlayAnimator(animator, animatorState);
        Manager.RunInStep(Watch(click));
    }

    public override void OnEndTutor(UI_TutorLayer layer)
    {
        if (controlName.Length == 0)
            tutorClick.OrNone()?.SetActive(false);
        tutorClick.OrNone()?.DestroyNow();
        Manager.SetCurrentTutorAnimObjState(false);
    }

    public override void Check(ILessonNames names)
    {
        if (controlName.Length > 0)
            names.Control(controlName, mustBeClickable: true);
    }

    protected override void Map(StepFields fields)
    {
        fields.Map("PanelName", ref PanelName);
        fields.Map("panelDelay", ref panelDelay);
        fields.Map("controlName", ref controlName);
        fields.Map("delayTime", ref delayTime);
        fields.Map("animatorState", ref animatorState);
    }

    private static void Clicked()
    {
        VoskUIManager.Instance.DisableUIInteractable(InputPause);
        Manager.GoNextTutor();
    }

    private static IEnumerator Watch(UI_TutorClick click)
    {
        while (click.IsActive)
            yield return null;
        Manager.GoNextTutor();
    }
}
