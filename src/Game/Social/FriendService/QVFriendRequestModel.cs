namespace Zuvivi.Social;

/// <summary>A request to become friends.</summary>
public sealed record QVFriendRequestModel(
    QVUserModel? From,
    QVUserModel? To,
    string RequestKey,
    string FriendSource,
    int FriendRequestStatus
) : QVBaseRequestModel(From, To, RequestKey)
{
    public QVFriendRequestModel(string senderId, QVUserModel? to, string requestKey, string friendSource, int status)
        : this(From: null, to, requestKey, friendSource, status) => SenderId = senderId;

    public string? SenderId { get; }
}
