namespace Zuvivi.Ui;

/// <summary>Base of all panels.</summary>
[Pending]
public abstract partial class PopupUIBase : Component
{
    public Button? bgMaskBtn { get; protected set; }

    public bool IsInit { get; protected set; }

    public virtual void InitFromDefinition(ModalDialogDefinition definition)
    {
    }

    public virtual void OnShowBegin()
    {
    }

    protected virtual void InitPanel() => IsInit = true;

    protected void InitByDefaultFormat()
    {
    }

    protected void SetUIInfo(UIPriority priority, UITweenSpeed speed)
    {
    }

    protected void SetTweenTime(UITweenSpeed speed)
    {
    }

    protected void ClickCloseBtnEvent()
    {
    }
}
