namespace Zuvivi.Ads;

/// <summary>A decoration of the world that answers to taps, such as a boat that drifts by.</summary>
public sealed class DrawnTouchObject : DrawnObject
{
    private Action? Event_CustomTapFunction;

    /// <summary>Which of its operations a tap calls; empty for none.</summary>
    [Authored]
    public string TouchEventFuncName { get; set; } = "";

    /// <summary>Swells at a double tap.</summary>
    [Authored]
    public bool m_isTouchSelectAnim { get; set; }

    /// <summary>It can always be touched, and has no definition to say so.</summary>
    public override bool IsInASelectableState(bool checkTutorial) => true;

    public override void MainInitialization() => m_initialized = true;

    public override void Select()
    {
        Tween.StopImmediate(this);
        ShowTouch();
    }

    public override void Deselect() => MasterObjectMover.Instance.DeselectIfActiveObject(this, calledFromDrawnObjectDeselect: true);

    public override void LetGo() => Deselect();

    public override void Tapped()
    {
        Event_CustomTapFunction?.Invoke();
        MasterObjectMover.Instance.DeselectActiveObject(calledFromDrawnObjectDeselect: false);
    }

    public override void DoubleTapped()
    {
        if (m_isTouchSelectAnim)
            ShowTouch();
        Event_CustomTapFunction?.Invoke();
    }

    public void Event_TouchMonthlyGems() { }

    public void Event_TouchVisitor() => Object.Parent?.Get<SeaVisitor>()?.OpenOffer();

    protected override void OnCreated()
    {
        Constructible = Get<Component_Constructible>();
        WorkableComponent = Get<WorkableOn>();
        m_originalPosition = Object.LocalPosition;
        m_restingScale = m_originalScale = defaultScale = Object.LocalScale;
        m_originalRotation = Object.LocalRotation;
        if (Renderer is not { } picture)
            return;
        m_originalSortingLayerID = defaultSortLayerId = picture.SortingLayer;
        if (m_root.Exists())
            m_originalHeightOffsetToTop = picture.Bounds.Max.Y - m_root.Position.Y;
    }

    protected override void OnStarted()
    {
        if (TouchEventFuncName == nameof(Event_TouchMonthlyGems))
            Event_CustomTapFunction = Event_TouchMonthlyGems;
        else if (TouchEventFuncName == nameof(Event_TouchVisitor))
            Event_CustomTapFunction = Event_TouchVisitor;
        if (!m_root.Exists())
            m_root = Object.Parent ?? Object;
    }

    protected override void OnFrame() { }

    protected override void OnLateFrame() { }

    private void ShowTouch()
    {
        ObjectAnim.PlayGrabbed(this);
        AudioManager.PlayAt(AudioManager.SFX_SelectObject1, Position);
    }
}
