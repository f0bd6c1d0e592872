namespace Zuvivi.Social;

/// <summary>Asks whether a friend is to be blocked, or no longer.</summary>
public sealed class ModalBlockUnBlockDefinition(bool isBlockAction, QVUserModel friend, Action? onAction)
    : ModalDialogDefinition("Modal_BlockUnBlock")
{
    public bool isBlockAction { get; } = isBlockAction;

    public QVUserModel friend { get; } = friend;

    public Action? onAction { get; } = onAction;
}
