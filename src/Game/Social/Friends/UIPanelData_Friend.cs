namespace Zuvivi.Social;

/// <summary>Opens the list of friends.</summary>
/// <param name="sendCard">Each friend is offered as the receiver of an album card.</param>
public sealed class UIPanelData_Friend(bool sendCard = false, string cardid = "") : ModalDialogDefinition(Panel)
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_Friend";

    public bool sendCard { get; } = sendCard;

    public string cardid { get; } = cardid;
}
