namespace Zuvivi.Social;

/// <summary>Asks whether a friend is to be blocked or reported.</summary>
public sealed class ModalBlockOrReportDefinition(QVUserModel friend, Action? onBlockAction) : ModalDialogDefinition("Modal_BlockOrReport")
{
    public QVUserModel friend { get; } = friend;

    public Action? onBlockAction { get; } = onBlockAction;
}
