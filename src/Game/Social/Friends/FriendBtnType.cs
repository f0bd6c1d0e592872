namespace Zuvivi.Social;

/// <summary>The tabs of the friends panel. The last two have no page.</summary>
public enum FriendBtnType
{
    eNone = 0,
    eFriend = 1,
    eRequest = 2,
    eAdd = 3,
    eInvite = 4,
    eFunQA = 5,
}
