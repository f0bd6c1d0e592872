/*
 * Reports profile actions, friend requests and gift counts, each as an event with a single field
 * of its own followed by Common(). Nothing is counted here: the numbers and friend ids come from
 * the caller.
 */
namespace Zuvivi.Ads;

// The profile, friends and gifts. "Scoial" is how the events are spelt.
public static partial class QVAnalyticsHelper
{
    /// <summary>
    /// The caller's text is sent as the field "name"; the event itself is named "profile"
    /// throughout.
    /// </summary>
    public static void SendProfileEvent(string name) => Send("profile", e => e.Add("name", name).Common());

    public static void TrackScoialClickTimes(int count) => SendInfo("Scoial_Click_Times", e => e.Add("ScoialClickTimes", count).Common());

    /// <summary>
    /// The keys of the count events are not uniform: SendGiftTimes here, acceptGiftTimes for
    /// accepted gifts.
    /// </summary>
    public static void TrackScoialSendGiftTimes(int count) =>
        SendInfo("Scoial_SendGift_Times", e => e.Add("SendGiftTimes", count).Common());

    public static void TrackScoialAcceptGiftTimes(int count) =>
        SendInfo("Scoial_AcceptGift_Times", e => e.Add("acceptGiftTimes", count).Common());

    /// <summary>
    /// The value is sent as FriendCount, although the method's name speaks of times.
    /// </summary>
    public static void TrackScoialFriendsTimes(int count) =>
        SendInfo("Scoial_AllGoodFriends_Count", e => e.Add("FriendCount", count).Common());

    /// <summary>
    /// Adding, refusing, inviting and searching share the key friendUID and differ only in the
    /// event name.
    /// </summary>
    public static void TrackScoialAddNewFriend(string friendUID) =>
        SendInfo("Scoial_AddNewFriend", e => e.Add("friendUID", friendUID).Common());

    public static void TrackScoialRefuseFriend(string friendUID) =>
        SendInfo("Scoial_RefuseFriend", e => e.Add("friendUID", friendUID).Common());

    public static void TrackScoialInviteFriend(string friendUID) =>
        SendInfo("Scoial_InviteFriend", e => e.Add("friendUID", friendUID).Common());

    public static void TrackScoialSearchFriend(string friendUID) =>
        SendInfo("Scoial_SearchFriend", e => e.Add("friendUID", friendUID).Common());
}
