namespace Zuvivi.Social;

/// <summary>The kinds of rows in the friends panel.</summary>
public enum FriendItemType
{
    eFriend = 0,
    eInvite = 1,
    eAdd = 2,
    eReceiveCard = 3,
    eSendCard = 4,
}
