namespace Zuvivi.Social;

/// <summary>Offers to block or report another player.</summary>
public sealed class Component_ModalBlockOrReport : FriendDialog, IModalDialog
{
    private Action? _onBlockAction;

    [Authored]
    private Label profileNameLabel { get; set; } = null!;

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is ModalBlockOrReportDefinition asked)
            (profileNameLabel.Text, _onBlockAction) = (asked.friend.Name, asked.onBlockAction);
    }

    [Authored]
    public void OnBlockUserClicked()
    {
        if (CloseOnce())
            _onBlockAction?.Invoke();
    }

    /// <summary>Without a network there is nobody to report to.</summary>
    [Authored]
    public void OnReportUserClicked() => OnExitClicked();

    [Authored]
    public void OnExitClicked()
    {
        if (CloseOnce())
            AudioManager.PlayDialogClosedSound();
    }
}
