namespace Zuvivi.Cloud;

/// <summary>Opens the dialog that asks for a folder's path.</summary>
/// <param name="picked">Gets null when the player enters none.</param>
public sealed class FolderPathDefinition(Action<string?> picked) : ModalDialogDefinition("UIPanel_FolderPath")
{
    public Action<string?> Picked { get; } = picked;
}
