namespace Zuvivi.Social;

/// <summary>Opens the player's profile, or with <paramref name="showExtraInfo"/> another player's.</summary>
[Pending]
public sealed partial class ProfileModalDefinition(bool showExtraInfo = false, string curFirebaseId = "") : ModalDialogDefinition("UIPanel_EditProfile")
{
    public bool showExtraInfo { get; } = showExtraInfo;

    public string curFirebaseId { get; } = curFirebaseId;

    public bool isVisitCamp { get; set; }

    public bool isSocialFirend { get; set; }
}
