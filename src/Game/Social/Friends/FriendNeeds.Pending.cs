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

public partial class QVUserModel
{
    [Pending] public string Name { get; set; } = "";
    [Pending] public int StarCount { get; set; }
    [Pending] public int ZuviviPower { get; set; }
    [Pending] public string GuildId { get; set; } = "";
    [Pending] public int GuildRole { get; set; }
    [Pending] public int InvitesSent { get; set; }
    [Pending] public int RewardsClaimed { get; set; }
}

public sealed partial class SaveData_RankUserExtraInfo
{
    [Pending] public string avatarUrl { get; set; } = "";
    [Pending] public string campName { get; set; } = "";
    [Pending] public int elfPower { get; set; }
}

public static partial class LocalDB
{
    [Pending] public static void UpdateFriendHelpIDs(string firebaseId, bool save) { }
    [Pending] public static void AddFriendHelpRewardCount() { }
    [Pending] public static void CheckLikesCount(int recentCount) { }
}
