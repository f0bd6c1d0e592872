namespace Zuvivi.Tutorial;

// Highlighted controls, the lesson's tip and the world mask.
public sealed partial class UI_TutorManager
{
    public const string FingerTemplate = "yinying";
    public const string RaisedLayer = "Screen UI";

    public static readonly Vector3 worldMaskPos = new(14.4f, 14.5f, 0);

    private readonly List<ControlCopy> hightLightUIList = [];
    private readonly List<(Renderer Renderer, string Layer)> highlightedSpriteList = [];
    private readonly List<DrawnObject> raisedItems = [];
    private bool originTargetRestoreInactive;
    private Component_FingelGuide? _fingelGuide;
    private TomeTip? currentTip;
    private List<StepPausePoint> pausePoints = [];

    /// <summary>The world mask, while one shows.</summary>
    public Component_FingelGuide? WorldMask => _fingelGuide.OrNone();

    /// <summary>The running step, if it is one on the board.</summary>
    public UI_TutorShowWorldMask? BoardStep => GetCureentRunningIndexData() as UI_TutorShowWorldMask;

    /// <summary>The running lesson is about waking sleepers, so that costs nothing.</summary>
    public bool TeachesWaking => CurrentRunningTutorData_?.dataList_.Exists(static step => step is UI_TutorShowWorldMask { AsksToWake: true }) == true;

    /// <summary>The copy that was highlighted last.</summary>
    public ControlCopy? Highlight => hightLightUIList.Count > 0 ? hightLightUIList[^1] : null;

    /// <summary>Finds a control below the interface's root. Each name of the path may lie at any depth below the one before.</summary>
    public static SceneObject? FindControl(string path, SceneObject? below = null)
    {
        var at = below ?? UIManager.Instance?.Object.Root;
        foreach (string name in path.Split('/'))
            at = at is null ? null : FindShown(at, name) ?? at.Find(name);
        return at;

        // Closed panels and pooled pages keep their names.
        static SceneObject? FindShown(SceneObject parent, string name) => parent.FindChild(name) is { Active: true } child
            ? child
            : parent.Children.Where(static child => child.Active).Select(child => FindShown(child, name)).FirstOrDefault(static found => found is not null);
    }

    /// <summary>Shows a copy of a control above the mask.</summary>
    public ControlCopy HighLightUIItem(SceneObject originItem, float delayHighlightTime = 0, bool originRestoreInactive = false)
    {
        originTargetRestoreInactive = originRestoreInactive;
        originItem.SetActive(true);
        var copy = new ControlCopy(originItem, tutorUIPanel);
        hightLightUIList.Add(copy);
        if (delayHighlightTime > 0)
        {
            copy.Holder.SetActive(false);
            After(delayHighlightTime, () => copy.Holder.OrNone()?.SetActive(true));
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
                SkipStep($"no control at \"{point.HighLightPoint}\"");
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
            GoNextTutor();
            return;
        }
        currentTip.ResetCurrentStep();
        var window = UI_TutorLayer_.guideTomeTipDlg;
        window.SetGoNextTutorDelayTime(goNextTutorDelay);
        window.Open(currentTip, null);
        CheckIfNeedHighLight();
    }

    /// <summary>Reports why the running step can't be played, and goes on.</summary>
    public void SkipStep(string reason)
    {
        Session.Log.Error($"Lesson {CurrentTutorName}, step {CurrentRunningDataIndex_}: {reason}");
        GoNextTutor();
    }

    /// <summary>Darkens the world but for a hole and some items, and hides the HUD.</summary>
    public Component_FingelGuide ShowWorldMask(Vector3 position, Vector2[] poly, List<DrawnObject> targetObjList, bool digHoleMask, (Vector3 From, Vector3 To)? move = null)
    {
        HideWorldMask();
        UI_TutorLayer_.IsMaskOn = false;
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

    public void SetCurrentTutorAnimObjState(bool state) => CurrentRunningTutorData_?.tutorAnimator.OrNone()?.SetActive(state);

    public void PlayAnimator(TutorAnimator? animator, int animatorState, float delay = 0)
    {
        if (!animator.Exists() || animatorState < 0)
            return;
        animator.State = -1;
        animator.SetActive(true);
        After(Math.Clamp(delay, 0, 99) + 0.05f, () => animator.State = animatorState);
    }

    /// <summary>Without its camera the common interface is neither drawn nor clickable.</summary>
    public static void SetUICameraState(bool state) => UIManager.Instance?.CommonUI_Camera?.Enabled = state;

    /// <summary>Each late frame: copies and the hand follow their controls, also when the window changes its size.</summary>
    internal void FollowTargets()
    {
        foreach (var copy in hightLightUIList)
            copy.Follow();
        if (Highlight is { } last)
            CurrentRunningTutorData_?.tutorAnimator.OrNone()?.PointAt(last.Center);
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
        things.Add((GetCureentRunningIndexData() as UI_TutorShowTips)?.SpokenOf?.Get<Widget>());
        if (CurrentRunningTutorData_?.GetDataByIndex(CurrentRunningDataIndex_ + 1) is UI_TutorShowWorldMask next)
            next.FindItems()?.ForEach(things.Add);
    }

    /// <summary>Whether the player may use this item in the next step: the lesson asks for it, or ends and leaves the board free.</summary>
    internal bool WillLetUse(DrawnObject item) => CurrentRunningTutorData_?.GetDataByIndex(CurrentRunningDataIndex_ + 1) switch
    {
        UI_TutorShowWorldMask next => next.FindItems()?.Contains(item) == true,
        // Not what a click would use up: it may only be meant for the text.
        UI_TutorEnd => item is { Dead: false, InFog: false, Definition: { Draggable: true, TapBehavior: null } },
        _ => false,
    };

    /// <summary>While the lesson runs, a click on this item uses nothing up.</summary>
    internal bool Keeps(DrawnObject? item) => item is not null && CurrentRunningTutorData_?.dataList_.Exists(step => step is UI_TutorShowWorldMask mask && mask.Keeps(item)) == true;

    internal bool IsLastStep => CurrentRunningTutorData_?.GetDataByIndex(CurrentRunningDataIndex_ + 1) is UI_TutorEnd;

    private void ClearPresentation()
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
