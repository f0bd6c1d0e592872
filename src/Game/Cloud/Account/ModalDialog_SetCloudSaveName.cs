namespace Zuvivi.Cloud;

/// <summary>Opens the dialog that asks for a saved game's name.</summary>
public sealed class ModalDialog_SetCloudSaveName(Action<string>? saveCallback) : ModalDialogDefinition("UIPanel_SetCloudSaveName")
{
    public Action<string>? saveCallback { get; } = saveCallback;
}
