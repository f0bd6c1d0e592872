namespace Zuvivi.App;

// Requests for the friend list and for messages. Their answers come back by the route of all cloud functions; the social
// layer tells those who wait.
public sealed partial class Game
{
    /// <summary>Confirmed invitations, as last reported.</summary>
    public static int ConfirmInviteNum => My.Friends.ConfirmInviteNum;

    /// <summary>Seconds until the number is counted anew; -1 when the last report named none.</summary>
    public static int lastConfirmInviteRemainSeconds => My.Friends.RemainSeconds;

    /// <summary>When the number came, in real seconds since the start.</summary>
    public static float getConfirmInviteRealtimeSinceStartUp => My.Friends.ConfirmedAt;

    /// <summary>The player's own tag by which friends find them. An empty one isn't kept.</summary>
    public static string MyselfTag
    {
        get => MMUtils.GetString("myselfTag", "", false);
        set
        {
            if (!value.IsNullOrEmpty())
                MMUtils.SetString("myselfTag", value);
        }
    }

    public static void FriendsSystem_MyFriends(Action<string>? successedCB = null, Action<string>? failedCB = null) =>
        NorvikSdk.CloudFunction("social-my_friends");

    public static void FriendsSystem_FriendMessages(Action<string>? successedCB = null, Action<string>? failedCB = null) =>
        NorvikSdk.CloudFunction("social-friend_messages");

    public static void FriendsSystem_RecommendFriends(Action<string>? successedCB = null, Action<string>? failedCB = null) =>
        NorvikSdk.CloudFunction("social-recommend_friends");

    public static void FriendsSystem_AcceptFriend(string friendUID, Action? successedCB = null, Action? failedCB = null) =>
        AskBusy("social-accept_friend", friendUID);

    public static void FriendsSystem_DeclineFriend(string friendUID, Action? successedCB = null, Action? failedCB = null) =>
        AskBusy("social-decline_friend", friendUID);

    public static void FriendsSystem_SendGift(string friendUID, Action? successedCB = null, Action? failedCB = null) =>
        AskBusy("social-send_gift", friendUID);

    public static void FriendsSystem_DeclineGift(string friendUID, Action? successedCB = null, Action? failedCB = null) =>
        AskBusy("social-decline_gift", friendUID);

    public static void FriendsSystem_AcceptGift(string friendUID, Action? successedCB = null, Action? failedCB = null) =>
        AskBusy("social-accept_gift", friendUID);

    public static void FriendsSystem_InviteFriend(string friendUID, Action? successedCB = null, Action? failedCB = null) =>
        AskBusy("social-invite_friend", friendUID);

    public static void FriendsSystem_DeleteFriend(string friendUID, Action? successedCB = null, Action? failedCB = null) =>
        AskBusy("social-delete_friend", friendUID);

    public static void FriendsSystem_SearchFriendByTag(string tag, Action<string>? successedCB = null, Action<string>? failedCB = null) =>
        Ask("social-search_friend_by_tag", "tag", tag);

    /// <summary>Asks for the number of confirmed invitations; the action stays for later reports too.</summary>
    public static void FriendsSystem_ConfirmInvite(Action? successedCB)
    {
        My.Friends.OnConfirmInvite = successedCB;
        NorvikSdk.CloudFunction("social-confirm_invite");
    }

    public static void SnapMessage_Delete(string? snapKey)
    {
        if (!snapKey.IsNullOrEmpty())
            Ask("level-delete_message", "key", snapKey);
    }

    private static void Ask(string function, string name, string value) =>
        NorvikSdk.CloudFunction(function, Json.Write(new Dictionary<string, object?> { [name] = value }));

    private static void AskBusy(string function, string friendUID)
    {
        Ask(function, "friend_uid", friendUID);
        NorvikSdk.ShowProgressBar();
        My.Friends.BusyTimeOut?.Stop();
        (My.Friends.BusyFunction, My.Friends.BusyTimeOut) = (
            function,
            DelayInvoke.DelayDo(() => EndBusy(function), FriendRequests.BusySeconds, ignoreTimeScale: true)
        );
    }

    /// <summary>Hides the busy sign if it waits for this function.</summary>
    private static void EndBusy(string function)
    {
        if (My.Friends.BusyFunction != function)
            return;
        My.Friends.BusyFunction = null;
        NorvikSdk.HideProgressBar();
    }

    private sealed class FriendRequests
    {
        public const float BusySeconds = 5;

        public string? BusyFunction;
        public Routine? BusyTimeOut;
        public int ConfirmInviteNum;
        public int RemainSeconds;
        public float ConfirmedAt;
        public Action? OnConfirmInvite;
    }
}
