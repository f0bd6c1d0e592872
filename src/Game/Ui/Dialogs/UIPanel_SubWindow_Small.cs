namespace Zuvivi.Ui;

/// <summary>A small window with a price. Its owner fills it, handles both buttons and closes it.</summary>
public sealed class UIPanel_SubWindow_Small : UIPanelBase
{
    private Action? buyBtnCallBack;
    private Action? closeBtnCallBack;

    [Authored]
    public Label titleLabel { get; private set; } = null!;

    [Authored]
    public Label describeLabel { get; private set; } = null!;

    [Authored]
    public Label countLabel { get; private set; } = null!;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Custom);
        SetCustomTweenTime(0.25f, 0.5f);
        _bgMaskBtn.OnClick(ClickCloseBtn);
        Object.SetActive(false);
        IsInit = true;
    }

    // Its base class has no tween that would fade the mask in.
    public override void OnShowBegin() => _bgMaskContainer!.Alpha = 1;

    public void SetCallBack(Action? buyBtnCallBack, Action? closeBtnCallBack) =>
        (this.buyBtnCallBack, this.closeBtnCallBack) = (buyBtnCallBack, closeBtnCallBack);

    [Authored]
    public void ClickBuyBtn() => buyBtnCallBack?.Invoke();

    [Authored]
    public void ClickCloseBtn() => closeBtnCallBack?.Invoke();
}
