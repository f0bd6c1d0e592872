namespace Zuvivi.Social;

/// <summary>Asks before a camp is entered or left, or a friend removed.</summary>
/// <param name="visitDot">Where the visit began: 3 a friend's profile, 1 another player's, else 0.</param>
/// <param name="callBack">Runs when the removal is confirmed.</param>
public sealed class FriendConfirmModalDefinition(string firebaseId, int opType, string name, int visitDot, Action? callBack)
    : ModalDialogDefinition("UIPanel_FriendConfirm")
{
    public const int EnterCamp = 0;
    public const int LeaveCamp = 1;
    public const int RemoveFriend = 2;

    public string firebaseId { get; } = firebaseId;

    public int opType { get; } = opType;

    public string name { get; } = name;

    public int visitDot { get; } = visitDot;

    public Action? callBack { get; } = callBack;
}
