namespace Zuvivi.Social;

/// <summary>Opens the list of friends.</summary>
[Pending]
public sealed partial class UIPanelData_Friend() : ModalDialogDefinition("UIPanel_Friend");
