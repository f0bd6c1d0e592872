namespace Zuvivi.Social;

// The game itself doesn't call these.
public sealed partial class QVSocialFriendsService
{
    public bool socialModuleEnabledForUserFlag { get; } = true;

    public List<QVUserModel.Friend> activeFriendsListLocalCopy { get; } = [];

    public List<QVUserModel.Friend> hiddenFriendsListLocalCopy { get; } = [];

    public List<QVUserModel.Friend> blockedPlayersListLocalCopy { get; } = [];

    public List<QVGiftRequestModel> receivedGiftRequestListLocalCopy { get; } = [];

    public List<QVFriendRequestModel> receivedFriendRequestsListLocalCopy { get; } = [];

    public static bool IsFindFriendsResetInCooldown() => GetTimeUntilFindFriendsCooldownEnds() > TimeSpan.Zero;

    public static void ResetFindFriendsCooldown() => Game.player.findFriendsResetTime = Now.AddDays(1).Ticks;

    // The following operations would need a server.
    public static bool NeedsRefresh() => false;
}
