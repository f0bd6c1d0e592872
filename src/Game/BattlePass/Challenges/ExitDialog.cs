namespace Zuvivi.BattlePass;

/// <summary>Base of the questions before leaving a challenge: a choice runs once the dialog is gone, and closing runs nothing.</summary>
public abstract class ExitDialog<T> : PopupUIBase, IModalDialog
    where T : ModalDialogDefinition
{
    protected T? _definition { get; private set; }

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void InitFromDefinition(ModalDialogDefinition definition) => _definition = definition as T;

    protected void Choose(Action? action)
    {
        _definition = null;
        DelayInvoke.DelayDo(action, UIManager.Instance!.CloseUIPanel(this), ignoreTimeScale: true);
    }
}
