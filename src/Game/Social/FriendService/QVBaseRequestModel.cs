namespace Zuvivi.Social;

/// <summary>What friend requests and gifts have in common.</summary>
public abstract record QVBaseRequestModel(QVUserModel? From, QVUserModel? To, string RequestKey);
