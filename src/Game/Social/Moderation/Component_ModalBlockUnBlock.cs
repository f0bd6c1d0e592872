namespace Zuvivi.Social;

/// <summary>Asks whether a player is to be blocked, or no longer.</summary>
public sealed class Component_ModalBlockUnBlock : FriendDialog, IModalDialog
{
    private Action? _onAction;

    [Authored]
    private Label title { get; set; } = null!;

    [Authored]
    private Label description { get; set; } = null!;

    [Authored]
    private Label question { get; set; } = null!;

    [Authored]
    private Label bottomInfoText { get; set; } = null!;

    [Authored]
    private Label profileNameLabel { get; set; } = null!;

    [Authored]
    private Label actionButtonLabel { get; set; } = null!;

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not ModalBlockUnBlockDefinition { isBlockAction: var blocks } asked)
            return;
        (profileNameLabel.Text, _onAction) = (asked.friend.Name, asked.onAction);
        title.Text = actionButtonLabel.Text = blocks ? LocalizedText.Friend_Block_Button : LocalizedText.Friend_Unblock_Button;
        description.Text = LocalizedText.Get(blocks ? "Dialogs/Block_Desc" : "Dialogs/Unblock_Report_Desc");
        question.Text = LocalizedText.Get(blocks ? "Dialogs/Block_Question" : "Dialogs/Unblock_Question");
        bottomInfoText.Text = LocalizedText.Get(blocks ? "Dialogs/Block_Desc2" : "Dialogs/Unblock_Desc2");
    }

    [Authored]
    public void OnActionButtonClicked()
    {
        if (!CloseOnce())
            return;
        _onAction?.Invoke();
        AudioManager.PlayDialogClosedSound();
    }

    [Authored]
    public void OnExitClicked()
    {
        if (CloseOnce())
            AudioManager.PlayDialogClosedSound();
    }
}
