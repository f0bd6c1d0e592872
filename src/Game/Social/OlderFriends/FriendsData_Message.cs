namespace Zuvivi.Social;

public enum FriendsMessageType
{
    None = 0,
    Gift = 1,
    FriendsRequest = 2,
}

/// <summary>A gift or a friend request that waits for the player.</summary>
public sealed record FriendsData_Message(string? UID, string? Name, string? IconSpriteName, FriendsMessageType MessageType)
    : FriendsDataCore(UID, Name, IconSpriteName);
