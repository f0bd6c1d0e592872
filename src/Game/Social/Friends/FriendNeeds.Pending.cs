namespace Zuvivi.Social;

// What the friends' panels ask of the profile and the visits. Delete each member when the real one is built.
public partial interface ISocialModuleFriendService
{
    bool IsSocialInviteInCooldown();

    string GetFormattedInviteCooldown();

    bool CanClaimSocialZuvivi();

    void TryClaimSocialZuvivi(Action<bool> callback);
}

public sealed partial class QVNakamaFriendService
{
    [Pending] public bool IsSocialInviteInCooldown() => false;
    [Pending] public string GetFormattedInviteCooldown() => "";
    [Pending] public bool CanClaimSocialZuvivi() => false;
    [Pending] public void TryClaimSocialZuvivi(Action<bool> callback) { }
}

public sealed partial class QVSocialFriendsService
{
    [Pending] public static void SendVisitCampRequest(string friendUid) { }
}

public static partial class FriendsSystem
{
    [Pending] public static void VisitCamp(string friendUid) { }
}

public static partial class QVFriendUtils
{
    [Pending] public static void DropGiftsInCamp(List<string> names) { }
}
