namespace Zuvivi.Social;

/// <summary>The player's own user model and camp profile, and the cooldowns of gifts, invitations and suggestions. A callback may stay uncalled.</summary>
public interface ISocialModuleFriendService
{
    /// <summary>Players can have friends.</summary>
    bool IsSocialModuleEnabled { get; }

    bool IsAuthenticated();
    void Authenticate(Action<bool> callback);
    QVUserModel.Player? GetMyUserModel();
    bool HasCampProfileBeenSet();
    void SetProfileInfo(string campName, string profilePicUrl, int sex, Action? onSuccess, Action? onError);

    /// <summary>Takes the model that was rebuilt from the cloud copy.</summary>
    void OnSync(QVUserModel.Player resetUser);

    void GetRequestsList(Action<List<QVBaseRequestModel>> onSuccess, Action? onError);
    void GetNPCs(Action<List<QVUserModel.Friend>> onSuccess, Action? onError);
    int GetRequestCount();
    bool HasInviteBeenSent(QVUserModel? user);
    int GetSocialInvitesSent();
    void SocialInviteSent(Action<bool>? callback);
    void SetUserShowHideStatus(QVUserModel user, bool isHidden, Action? onSuccess, Action? onError);
    bool IsUserHidden(QVUserModel user);
    bool HasUserBeenSentGift(QVUserModel? user);
    bool IsGiftingInCooldown();
    string GetFormattedGiftCooldown();
    int GetNumberOfGiftsLeftToSend();
    bool IsSocialInviteInCooldown();
    string GetFormattedFindFriendsCooldown();
    string GetFormattedInviteCooldown();
    bool CanClaimSocialZuvivi();
    void TryClaimSocialZuvivi(Action<bool> callback);
    bool IsSuggestionsCacheExpired();
    void SetAsSecondaryDevice(string tag, Action<bool>? callback);
}
