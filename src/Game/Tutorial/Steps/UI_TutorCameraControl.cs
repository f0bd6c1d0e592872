namespace Zuvivi.Tutorial;

/// <summary>Moves the camera to a point, an item or the first item of a category, for good or until the lesson ends.</summary>
public sealed class UI_TutorCameraControl : UI_TutorAtomBaseData
{
    // What lies within this part of the view, and isn't too small there, needs no camera.
    private const float PartInSight = 0.7f;
    private const float FarthestZoom = 1.8f;

    private static readonly Vector3 shipPlace = new(-14.6f, 20.6f, -10);
    private static readonly Vector3 dressedShipPlace = new(-15.4f, 15.1f, -10);

    private Vector3 endPos;
    private float endSize;
    private float tweenTime;
    private float delayAutoNextTutorTime;
    private bool tweenMove;
    private bool goesBack;
    private bool withSleepers;
    private int animatorState;
    private string focusItem = "";
    private string focusCategory = "";

    /// <summary>The player gets his own view back when the lesson ends.</summary>
    internal bool GoesBack => goesBack;

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator)
    {
        if (FindTarget() is not { } target)
        {
            Manager.GoNextTutor();
            return;
        }
        if ((focusItem.Length + focusCategory.Length > 0 || LessonBookmark.Instance.IsStepRepeated) && IsInSight(target))
        {
            Manager.GoNextTutor();
            return;
        }
        if (CameraManager.Instance is { } camera)
        {
            camera.ReleaseForTutor();
            camera.OwnView.NoteMove(delayAutoNextTutorTime + tweenTime);
            if (goesBack)
                camera.OwnView.Leave();
            if (tweenMove)
            {
                camera.CameraView(endSize, tweenTime);
                camera.MoveTo(target, tweenTime);
            }
            else
            {
                (camera.Zoom, camera.Position) = (endSize, target with { Z = camera.Z });
            }
        }
        Manager.After(delayAutoNextTutorTime + tweenTime, Manager.GoNextTutor);
        Manager.PlayAnimator(animator, animatorState);
    }

    public override void OnEndTutor(UI_TutorLayer layer) => Manager.SetCurrentTutorAnimObjState(false);

    public override void Check(ILessonNames names)
    {
        names.Item(focusItem);
        if (endSize <= 0)
            names.Fault("a camera step needs an endSize");
        if (focusCategory.Length > 0 && !Enum.TryParse<CategoryID>(focusCategory, out _))
            names.Fault($"no category is called \"{focusCategory}\"");
    }

    protected override void Map(StepFields fields)
    {
        fields.Map("endPos", ref endPos);
        fields.Map("endSize", ref endSize);
        fields.Map("tweenMove", ref tweenMove);
        fields.Map("goesBack", ref goesBack);
        fields.Map("tweenTime", ref tweenTime);
        fields.Map("delayAutoNextTutorTime", ref delayAutoNextTutorTime);
        fields.Map("animatorState", ref animatorState);
        fields.Map("focusItem", ref focusItem);
        fields.Map("focusCategory", ref focusCategory);
        fields.Map("withSleepers", ref withSleepers);
    }

    private bool IsInSight(Vector3 target) =>
        CameraManager.Instance is { } camera && camera.Zoom <= endSize * FarthestZoom && camera.Shows(Globals.Vec2(target), PartInSight);

    private Vector3? FindTarget()
    {
        if (focusItem.Length > 0)
            return Tools.GetDefAvailableObject(focusItem, true, true)?.FirstOrDefault()?.Position3D;
        if (focusCategory.Length > 0)
            return UI_TutorShowWorldMask.ItemsOfCategory(focusCategory, withSleepers).FirstOrDefault()?.Position3D;
        return endPos == shipPlace && RemoteConfig.Instance.IsUseDress1 ? dressedShipPlace : endPos;
    }
}
