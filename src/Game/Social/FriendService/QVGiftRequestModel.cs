namespace Zuvivi.Social;

/// <summary>A gift on its way to a friend.</summary>
public sealed record QVGiftRequestModel(QVUserModel? From, QVUserModel? To, string RequestKey, string GiftID)
    : QVBaseRequestModel(From, To, RequestKey)
{
    public QVGiftRequestModel(string senderId, QVUserModel? to, string requestKey, string giftID)
        : this(From: null, to, requestKey, giftID) => SenderID = senderId;

    public string? SenderID { get; }
}
