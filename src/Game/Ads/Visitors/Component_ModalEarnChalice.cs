namespace Zuvivi.Ads;

/// <summary>Asks whether to earn energy with a video; a "no" is reported to analytics.</summary>
public sealed class Component_ModalEarnChalice : PopupUIBase, IModalDialog
{
    public const string Panel = "UIPanel_EarnChalice";

    private Action? confirmCallback;
    private bool isAnswered;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        _bgMaskBtn.OnClick(Cancel);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition) => (confirmCallback, isAnswered) = (definition.ConfirmCallback, false);

    [Authored]
    public void Confirm()
    {
        if (isAnswered)
            return;
        isAnswered = true;
        confirmCallback?.Invoke();
        Hide();
    }

    [Authored]
    public void Cancel()
    {
        if (isAnswered)
            return;
        isAnswered = true;
        Hide();
        QVAnalyticsHelper.SendRewardedFunnelEvent("chalice", "cancel");
    }

    public void Hide() => UIManager.Instance?.CloseUIPanel(this);
}
