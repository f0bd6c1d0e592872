using System.Collections;

namespace Zuvivi.Tutorial;

/// <summary>Highlights a control and waits for its click.</summary>
public sealed class UI_TutorTouchUIObjet : UI_TutorAtomBaseData
{
    private string WindowName_ = "";
    private string controlParentName = "";
    private string ControlName_ = "";
    private string hint = "";
    private int controlIdx = -1;
    private int animatorState = -1;
    private float controlDelayHighlight;
    private float clickDelayDestroy;
    private bool originControlRestoreInactive;
    private bool forceScale;
    private bool clickAnywhereToNext;
    private Vector3 forceScaleValue = Vector3.One;

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator)
    {
        layer.IsMaskOn = true;
        if (FindControl() is not { } control || ControlCopy.ButtonOf(control) is null)
        {
            Manager.SkipStep($"no button at \"{controlParentName}\", \"{ControlName_}\"");
            return;
        }
        var copy = Manager.HighLightUIItem(control, controlDelayHighlight, originControlRestoreInactive);
        if (forceScale)
            copy.Copy.LocalScale = forceScaleValue;
        copy.SetClick(() => ClickCallBack(copy), clickAnywhereToNext);
        layer.ShowHint(hint);
        Manager.PlayAnimator(animator, animatorState, controlDelayHighlight);
        Manager.RunInStep(Watch(copy));
    }

    public override void OnEndTutor(UI_TutorLayer layer) => Clear();

    public override void Check(ILessonNames names)
    {
        if (controlParentName.Length > 0 && controlIdx >= 0)
            names.Control(controlParentName);
        else
            names.Control(ControlName_, mustBeClickable: true);
        names.Term(hint);
    }

    protected override void Map(StepFields fields)
    {
        fields.Map("WindowName_", ref WindowName_);
        fields.Map("controlParentName", ref controlParentName);
        fields.Map("ControlName_", ref ControlName_);
        fields.Map("controlIdx", ref controlIdx);
        fields.Map("controlDelayHighlight", ref controlDelayHighlight);
        fields.Map("clickDelayDestroy", ref clickDelayDestroy);
        fields.Map("originControlRestoreInactive", ref originControlRestoreInactive);
        fields.Map("forceScale", ref forceScale);
        fields.Map("forceScaleValue", ref forceScaleValue);
        fields.Map("animatorState", ref animatorState);
        fields.Map("clickAnywhereToNext", ref clickAnywhereToNext);
        fields.Map("hint", ref hint);
    }

    private static void Clear()
    {
        Manager.EndHightLightUI();
        Manager.SetCurrentTutorAnimObjState(false);
        Manager.UI_TutorLayer_.ShowHint("");
    }

    // A control whose panel has gone can't be clicked any more.
    private static IEnumerator Watch(ControlCopy copy)
    {
        while (copy.Holder.IsDestroyed || copy.Source.OrNone() is { ActiveInHierarchy: true })
            yield return null;
        Manager.GoNextTutor();
    }

    /// <summary>The player has clicked the lit control.</summary>
    internal void ClickCallBack(ControlCopy copy)
    {
        Clear();
        // The control may end the step or the lesson by itself; then this timer is dropped.
        Manager.After(clickDelayDestroy, Manager.GoNextTutor);
        copy.ClickSource(withListeners: !clickAnywhereToNext);
    }

    private SceneObject? FindControl()
    {
        var parent = controlParentName.Length > 0 ? LessonStage.FindControl(controlParentName) : null;
        if (controlParentName.Length > 0 && parent is null && controlIdx >= 0)
            return null;
        var child = controlIdx >= 0 ? parent?.Children.ElementAtOrDefault(controlIdx) : null;
        return ControlName_.Length > 0 ? LessonStage.FindControl(ControlName_, child) : child;
    }
}
