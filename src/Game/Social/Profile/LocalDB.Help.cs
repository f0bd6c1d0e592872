namespace Zuvivi.Social;

// The day's help for friends, and the baseline for new likes.
public static partial class LocalDB
{
    public const string FRIEND_HELPIDS_ONEDAY = "FriendHelpCountOneday";
    public const string FRIEND_HELPREWARDS_ONEDAY = "FriendHelpRewardsOneday";
    public const string LAST_LIKE_COUNT = "Last_likes_count";

    /// <summary>Friends whose request for help was seen.</summary>
    public static IReadOnlyList<string> FriendHelpIds => My.FriendHelpIds;

    public static void UpdateFriendHelpIDs(string firebaseId, bool save)
    {
        if (FriendHelpIds.Contains(firebaseId))
            return;
        My.FriendHelpIds.Add(firebaseId);
        if (save)
            Preferences.SetText(FRIEND_HELPIDS_ONEDAY, Json.Write(FriendHelpIds));
    }

    public static int GetFriendHelpRewardCount() => Preferences.GetInt(FRIEND_HELPREWARDS_ONEDAY);

    public static void AddFriendHelpRewardCount() => Preferences.SetInt(FRIEND_HELPREWARDS_ONEDAY, GetFriendHelpRewardCount() + 1);

    /// <summary>Sets the baseline once: the likes before the recent ones.</summary>
    public static void CheckLikesCount(int recentCount)
    {
        int likes = FirestoreSocialDataManager.Instance.LikesCount;
        if (Preferences.GetInt(LAST_LIKE_COUNT) == 0 && likes >= recentCount)
            Preferences.SetInt(LAST_LIKE_COUNT, likes - recentCount);
    }
}
