namespace Zuvivi.Social;

/// <summary>Opens the player's profile.</summary>
[Pending]
public sealed partial class ProfileModalDefinition() : ModalDialogDefinition("UIPanel_EditProfile");
