namespace Zuvivi.Ui;

/// <summary>A panel that slides in, closes by a tap beside it, and is made anew each time.</summary>
public abstract class PopupUIBase2 : PopupUIBase
{
    [Authored]
    protected SceneObject? _btn_close { get; set; }

    public void InitDefaultSetting()
    {
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow, UIMultiOpenType.OnlyOne, UICycleType.Destory);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        _btn_close.OnClick(ClickCloseBtnEvent);
    }
}
