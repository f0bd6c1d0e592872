namespace Zuvivi.Ui;

/// <summary>
/// Base of all panels. It says how the stack treats the panel, moves it in and out, and has the hooks that the stack
/// calls: SetUIInfo, InitPanel (once), the filling, OnRefresh, OnShowBeginBeforeActive, a frame later OnShowBegin, then
/// OnShowEnd; later OnHideBegin, OnHideEnd and, when it is closed, OnRemove.
/// </summary>
public abstract partial class PopupUIBase : UIBase
{
    // Alpha 0 would keep the mask's widgets out of the order.
    private const float HiddenMask = 0.01f;

    /// <summary>What is moved and scaled: the child "Container".</summary>
    protected SceneObject? _mainContainer;

    /// <summary>The mask over all that is behind the panel: the child "BgMaskContainer".</summary>
    [SharesLife]
    protected Widget? _bgMaskContainer;

    /// <summary>The mask's child "BgMask"; panels close when it is tapped.</summary>
    protected SceneObject? _bgMaskBtn;

    public UITweenSpeed _uiTweenSpeed { get; protected set; } = UITweenSpeed.Normal;

    public UIPriority _uiPriority { get; protected set; } = UIPriority.Coexist;

    public UIMultiOpenType _uiMultiOpenType { get; protected set; } = UIMultiOpenType.OnlyOne;

    public UICycleType _uiCycleType { get; protected set; } = UICycleType.Eternal;

    public float ShowTweenTime { get; protected set; } = 0.25f;

    public float HideTweenTime { get; protected set; } = 0.2f;

    /// <summary>The world behind it is blurred while it is open.</summary>
    [Authored]
    public bool useBlur { get; set; }

    public bool isShowUI { get; protected set; }

    /// <summary>
    /// True until the panel has shown itself once since it was opened. A dialog over it shows it again when it closes: then lists
    /// stay where the player scrolled them.
    /// </summary>
    public bool IsOpenedAnew { get; internal set; } = true;

    /// <summary>It is about to show, and nobody has asked for it.</summary>
    internal bool IsUnasked { get; set; }

    /// <summary>When it was half in sight after it last opened by itself, in unscaled time.</summary>
    internal double SeenUnaskedFrom { private get; set; } = double.NegativeInfinity;

    /// <summary>Nobody can have noticed that it has opened: what the player does now is for what was there before.</summary>
    internal bool IsUnnoticed => Session.Clock.UnscaledTime - SeenUnaskedFrom < Press.SecondsToNotice;

    public bool isShowUseTween { get; set; } = true;

    public bool isHideUseTween { get; set; } = true;

    /// <summary>One of the generic dialogs.</summary>
    public bool isGenerialPopup { get; protected set; }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        IsInit = true;
    }

    /// <summary>Opening through the stack keeps the panel for the next time, unless it decides otherwise when it is set up.</summary>
    public override void SetUIInfo(string name)
    {
        _uiCycleType = UICycleType.Cycle;
        _templateName = name;
    }

    public virtual void OnRemove() { }

    public virtual void OnShowBegin() { }

    public virtual void OnShowBeginBeforeActive() { }

    public virtual void OnShowEnd() { }

    public virtual void OnHideBegin() { }

    public virtual void OnHideEnd() { }

    /// <summary>The panel has gone from sight, but is still active.</summary>
    public virtual void HidePopupTweenEnd() { }

    [Authored]
    public virtual void ClickCloseBtnEvent() => UIManager.Instance?.CloseUIPanel(this);

    /// <summary>
    /// Escape on the top panel acts like an outside tap: a question is declined, and a mandatory dialog stays. A panel that ignores
    /// outside taps closes.
    /// </summary>
    public virtual void BackPressed()
    {
        if (_bgMaskBtn.OrNone()?.Get<UiEvents>() is { HearsClicks: true } beside)
            beside.Click();
        else
            ClickCloseBtnEvent();
    }

    /// <summary>Takes what the panel was opened with, when it was opened by its template's name.</summary>
    public virtual void InitFromAfferentData(PopupUIBaseData data) { }

    /// <summary>Finds the children that every panel has.</summary>
    public void InitByDefaultFormat()
    {
        if (!_mainContainer.Exists() && (_mainContainer = Object.FindChild("Container")) is null)
            Session.Log.Error($"cannot find container ({Object})");
        if (_bgMaskContainer.Exists())
            return;
        if (Object.FindChild("BgMaskContainer") is not { } mask)
        {
            Session.Log.Error($"cannot find _bgMaskContainer ({Object})");
            return;
        }
        _bgMaskContainer = mask.Get<Widget>();
        if (_bgMaskContainer is null)
            return;
        _bgMaskContainer.Alpha = HiddenMask;
        _bgMaskBtn = mask.FindChild("BgMask");
    }

    /// <summary>Sets the times alone: a panel that zooms goes on zooming, slowly.</summary>
    public void SetTweenTime(UITweenSpeed uiTweenSpeed)
    {
        switch (uiTweenSpeed)
        {
            case UITweenSpeed.Immediate:
                (ShowTweenTime, HideTweenTime) = (0, 0);
                break;
            case UITweenSpeed.Normal:
                (ShowTweenTime, HideTweenTime) = (0.25f, 0.2f);
                break;
            case UITweenSpeed.Slow:
                (ShowTweenTime, HideTweenTime) = (0.5f, 0.5f);
                break;
        }
    }

    public void SetUIInfo(UIPriority uiPriority, UITweenSpeed uiTweenSpeed)
    {
        (_uiPriority, _uiTweenSpeed) = (uiPriority, uiTweenSpeed);
        SetTweenTime(uiTweenSpeed);
    }

    public void SetUIInfo(UIPriority uiPriority, UITweenSpeed uiTweenSpeed, UIMultiOpenType uiMultiOpenType, UICycleType uiCycleType)
    {
        SetUIInfo(uiPriority, uiTweenSpeed);
        (_uiMultiOpenType, _uiCycleType) = (uiMultiOpenType, uiCycleType);
    }

    public void SetCustomTweenTime(float showTweenTime, float hideTweenTime)
    {
        _uiTweenSpeed = UITweenSpeed.Custom;
        (ShowTweenTime, HideTweenTime) = (showTweenTime, hideTweenTime);
    }

    public void SetUITemplateName(string name) => _templateName = name;

    public void DeactiveUI()
    {
        if (!this.Exists() || !Object.Exists())
            return;
        isShowUI = false;
        Object.SetActive(false);
        if (_bgMaskContainer.Exists())
            _bgMaskContainer.Alpha = HiddenMask;
    }
}
