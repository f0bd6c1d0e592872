namespace Zuvivi.Social;

/// <summary>The short feedback messages of the friends panel.</summary>
public enum FriendTip
{
    None = -1,
    ListFull = 0,
    InviteSent = 2,
    GiftSent = 3,
    GiftTaken = 4,
    NoneLeftToSend = 5,
    NoneLeftToTake = 6,
    EmptySearch = 7,
    AlreadyFriends = 8,
    TagCopied = 9,
    Accepted = 10,
    Refused = 11,
    OwnTag = 12,
    AllGifted = 13,
    NoGiftWaits = 14,
}
