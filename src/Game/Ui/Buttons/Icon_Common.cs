namespace Zuvivi.Ui;

/// <summary>An icon in a grid that lives as long as its feature, and shows the time that is left.</summary>
public sealed class Icon_Common : Component
{
    private Grid? _grid;
    private Icon_CommonData? _data;
    private bool _triggerEnabledActionOnce;

    [Authored] private Label? countDown { get; set; }

    [Authored] private SceneObject? pip { get; set; }

    [Authored] private SceneObject? btn_Icon { get; set; }

    public void SetInfo(Grid? grid, Icon_CommonData data)
    {
        (_grid, _data, _triggerEnabledActionOnce) = (grid, data, true);
        Object.LocalPosition = Vector3.Zero;
        LifeCycleMgr.Instance.RegisterEvent(ActionType.PerOneSecond, OnUpdatePer1s, true);
    }

    public void SetParentState(bool isActive) => Object.Parent.TrySetActive(isActive);

    [Authored]
    public void Event_ClickBtn() => _data?.MainBtnAction?.Invoke();

    protected override void OnCreated() => btn_Icon.OnClick(Event_ClickBtn);

    protected override void OnEnabled()
    {
        _triggerEnabledActionOnce = true;
        LifeCycleMgr.Instance.RegisterEvent(ActionType.PerOneSecond, OnUpdatePer1s, true);
        _grid.OrNone()?.Reposition();
    }

    protected override void OnDisabled()
    {
        LifeCycleMgr.Instance.UnRegisterEvent(ActionType.PerOneSecond, OnUpdatePer1s);
        _grid.OrNone()?.Reposition();
    }

    protected override void OnDestroyed() => _data?.DestroyAction?.Invoke();

    private void OnUpdatePer1s()
    {
        if (_data is not { } data || IsDestroyed)
            return;
        if (data.CheckEndFunc?.Invoke() == true)
        {
            SetParentState(false);
            Object.Destroy();
            return;
        }
        if (_triggerEnabledActionOnce && Object.ActiveInHierarchy)
        {
            _triggerEnabledActionOnce = false;
            data.EnabledAction?.Invoke();
        }
        if (countDown.Exists())
            countDown.Text = UIUtil.GetFormatTime_BySecond_TwoUnit((data.GetEndTime?.Invoke() ?? TimeUtils.UtcNow) - TimeUtils.UtcNow).TrimStart();
        pip.TrySetActive(data.GetPipState?.Invoke() == true);
    }
}
