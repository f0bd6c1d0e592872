using System.Text.Json;

namespace Zuvivi.Social;

// The game itself doesn't call these.
public static partial class LocalDB
{
    public static bool hasInit => My.HasInit;

    public static void InitData() { }

    public static int GetScoialClickTimes() => MMUtils.GetInt(LikesGivenKey);

    public static int GetScoial_SendGift_Times() => MMUtils.GetInt(GiftsSentKey);

    public static int GetScoial_AcceptGift_Times() => MMUtils.GetInt(GiftsTakenKey);

    public static int GetFriendHelpCount() => FriendHelpIds.Count;

    public static void ResetFriendHelpIDs()
    {
        My.FriendHelpIds.Clear();
        Preferences.SetText(FRIEND_HELPIDS_ONEDAY, "");
    }

    public static void LoadFriendHelpIDs()
    {
        My.FriendHelpIds.Clear();
        try
        {
            if (Preferences.GetText(FRIEND_HELPIDS_ONEDAY) is { Length: > 0 } json)
                My.FriendHelpIds = Json.Read<List<string>>(json) ?? [];
        }
        catch (JsonException)
        {
            Session.Log.Warning("The list of helped friends can't be read.");
        }
    }

    public static void ResetFriendHelpRewardCount() => Preferences.SetInt(FRIEND_HELPREWARDS_ONEDAY, 0);

    public static void ResetLikeCount() => Preferences.SetInt(LAST_LIKE_COUNT, FirestoreSocialDataManager.Instance.LikesCount);
}
