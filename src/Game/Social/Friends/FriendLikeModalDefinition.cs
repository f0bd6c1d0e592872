namespace Zuvivi.Social;

/// <summary>Opens the thanks for a friend who completed the player's task.</summary>
public sealed class FriendLikeModalDefinition(TaskHelpData? helpData) : ModalDialogDefinition("UIPanel_FriendLike")
{
    public TaskHelpData? HelpData { get; } = helpData;
}
