namespace Zuvivi.Tutorial;

/// <summary>What a lesson shows: its text, copies of lit controls, and the mask that darkens the world but for some items.</summary>
public sealed class LessonStage : SingletonClass<LessonStage>
{
    private const string LayerTemplate = "UI_TutorLayer";
    public const string FingerTemplate = "yinying";
    public const string RaisedLayer = "Screen UI";

    // The hand may point at a button that stands over an item.
    private static readonly Vector3 sizeOfButton = new(1, 1, 0);

    private readonly List<ControlCopy> hightLightUIList = [];
    private readonly List<(Renderer Renderer, string Layer)> highlightedSpriteList = [];
    private readonly List<DrawnObject> raisedItems = [];
    private UI_TutorLayer? layer;
    private bool originTargetRestoreInactive;
    private Component_FingelGuide? _fingelGuide;
    private TomeTip? currentTip;
    private List<StepPausePoint> pausePoints = [];

    /// <summary>It is made on first use, and outlives scene changes.</summary>
    public UI_TutorLayer Layer
    {
        get
        {
            if (layer.Exists())
                return layer;
            var root = Lessons.tutorUIPanel;
            var made = Resources.Load<SceneObject>(LayerTemplate)!.Copy(root.Parent);
            made.SetLayerOfTree(root.Layer);
            return layer = made.Get<UI_TutorLayer>()!;
        }
    }

    /// <summary>The window of the lessons' own texts.</summary>
    public UIPanel_TomeTipDialog Text => Layer.guideTomeTipDlg;

    public bool IsTextOpen => layer.Exists() && layer.guideTomeTipDlg.IsOpen;

    /// <summary>The world mask, while one shows.</summary>
    public Component_FingelGuide? WorldMask => _fingelGuide.OrNone();

    /// <summary>The copy that was highlighted last.</summary>
    public ControlCopy? Highlight => hightLightUIList.Count > 0 ? hightLightUIList[^1] : null;

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;
    private static TutorAnimator? Animator => Lessons.GetCurrentRunningTutorData()?.tutorAnimator.OrNone();

    /// <summary>Finds a control below the interface's root. Each name of the path may lie at any depth below the one before.</summary>
    public static SceneObject? FindControl(string path, SceneObject? below = null)
    {
        var at = below ?? UIManager.Instance?.Object.Root;
        foreach (string name in path.Split('/'))
            at = at is null ? null : FindShown(at, name) ?? at.Find(name);
        return at;

        // Closed panels and pooled pages keep their names.
        static SceneObject? FindShown(SceneObject parent, string name) =>
            parent.FindChild(name) is { Active: true } child
                ? child
                : parent
                    .Children.Where(static child => child.Active)
                    .Select(child => FindShown(child, name))
                    .FirstOrDefault(static found => found is not null);
    }

    /// <summary>Shows a copy of a control above the mask.</summary>
    public ControlCopy HighLightUIItem(SceneObject originItem, float delayHighlightTime = 0, bool originRestoreInactive = false)
    {
        originTargetRestoreInactive = originRestoreInactive;
        originItem.SetActive(true);
        var copy = new ControlCopy(originItem, Lessons.tutorUIPanel);
        hightLightUIList.Add(copy);
        if (delayHighlightTime > 0)
        {
            copy.Holder.SetActive(false);
            Lessons.After(delayHighlightTime, () => copy.Holder.OrNone()?.SetActive(true));
        }
        return copy;
    }

    public void EndHightLightUI()
    {
        foreach (var copy in hightLightUIList)
        {
            copy.Holder.DestroyNow();
            if (originTargetRestoreInactive)
                copy.Source.OrNone()?.SetActive(false);
        }
        hightLightUIList.Clear();
    }

    /// <summary>Highlights the control that belongs to the tip's present page.</summary>
    public void CheckIfNeedHighLight()
    {
        SceneObject? target = null;
        foreach (var point in pausePoints.FindAll(point => point.Step == currentTip?.CurrentStep.PageNumber))
        {
            EndHightLightUI();
            target = point.HighLightPoint.Length > 0 ? FindControl(point.HighLightPoint) : target;
            if (target is null)
            {
                Lessons.SkipStep($"no control at \"{point.HighLightPoint}\"");
                return;
            }
            HighLightUIItem(target);
        }
    }

    /// <summary>Shows a tip in the lessons' own window, also when tips are switched off. The window ends the step.</summary>
    public void ShowTomeTip(string tipId, float goNextTutorDelay, List<StepPausePoint> stepPausePointList)
    {
        (currentTip, pausePoints) = (TomeTip.GetTip(tipId), stepPausePointList);
        if (currentTip is null)
        {
            Session.Log.Error("Not Find Tip:::" + tipId);
            Lessons.GoNextTutor();
            return;
        }
        currentTip.ResetCurrentStep();
        Text.SetGoNextTutorDelayTime(goNextTutorDelay);
        Text.Open(currentTip, null);
        CheckIfNeedHighLight();
    }

    /// <summary>Darkens the world but for a hole and some items, and hides the HUD.</summary>
    public Component_FingelGuide ShowWorldMask(
        Vector3 position,
        Vector2[] poly,
        List<DrawnObject> targetObjList,
        bool digHoleMask,
        (Vector3 From, Vector3 To)? move = null
    )
    {
        HideWorldMask();
        Layer.IsMaskOn = false;
        SetUICameraState(false);
        foreach (var item in targetObjList)
            Raise(item);
        var guide = _fingelGuide = Globals.CreateFromTemplateAt(FingerTemplate, position)!.Get<Component_FingelGuide>()!;
        guide.StartPlay(poly, targetObjList, digHoleMask, move);
        return guide;
    }

    /// <summary>Draws an item above the world mask until that goes.</summary>
    public void Raise(DrawnObject item)
    {
        raisedItems.Add(item);
        foreach (var renderer in item.Root.GetAllBelow<Renderer>(includeInactive: true))
        {
            // Shadows and marks on the ground stay under the item.
            if (renderer.SortingLayer is RaisedLayer or "Board")
                continue;
            highlightedSpriteList.Add((renderer, renderer.SortingLayer));
            renderer.SortingLayer = RaisedLayer;
        }
    }

    public void HideWorldMask()
    {
        SetUICameraState(true);
        WorldMask?.Object.DestroyNow();
        _fingelGuide = null;
        foreach (var (renderer, sortingLayer) in highlightedSpriteList)
            renderer.OrNone()?.SortingLayer = sortingLayer;
        highlightedSpriteList.Clear();
        raisedItems.Clear();
    }

    public void SetCurrentTutorAnimObjState(bool state) => Animator?.SetActive(state);

    public void PlayAnimator(TutorAnimator? animator, int animatorState, float delay = 0)
    {
        if (!animator.Exists() || animatorState < 0)
            return;
        animator.State = -1;
        animator.SetActive(true);
        Lessons.After(Math.Clamp(delay, 0, 99) + 0.05f, () => animator.State = animatorState);
    }

    /// <summary>Without its camera the common interface is neither drawn nor clickable.</summary>
    public static void SetUICameraState(bool state) => UIManager.Instance?.CommonUI_Camera?.Enabled = state;

    /// <summary>Each late frame: copies and the hand follow their controls, also when the window changes its size.</summary>
    internal void FollowTargets()
    {
        foreach (var copy in hightLightUIList)
            copy.Follow();
        if (Highlight is { } last)
            Animator?.PointAt(last.Center);
        // A panel that opens during a world mask must be visible, or nobody could close it.
        if (WorldMask is not null)
            SetUICameraState(UIManager.HasUI);
    }

    /// <summary>Tells where the lit controls and items are, and those that the next step will light.</summary>
    internal void TellPlaces(SpokenOf things)
    {
        foreach (var copy in hightLightUIList)
            things.Add(copy.Source.OrNone()?.Get<Widget>());
        foreach (var item in raisedItems)
            things.Add(item);
        if (WorldMask is { ClickPoint: { } point })
            things.Add(new Bounds(point, sizeOfButton));
        things.Add((Lessons.GetCureentRunningIndexData() as UI_TutorShowTips)?.SpokenOf?.Get<Widget>());
        if (Lessons.NextStep is UI_TutorShowWorldMask next)
            next.FindItems()?.ForEach(things.Add);
    }

    /// <summary>Removes all of it.</summary>
    internal void Clear()
    {
        if (layer.Exists())
        {
            layer.IsMaskOn = false;
            layer.ShowHint("");
            layer.guideTomeTipDlg.Close();
        }
        HideWorldMask();
        EndHightLightUI();
        SetCurrentTutorAnimObjState(false);
    }
}
