namespace Zuvivi.Social;

// Counters of likes, gifts and friends for the analytics.
public static partial class LocalDB
{
    private const string LikesGivenKey = "Scoial_Click_Times";
    private const string GiftsSentKey = "Scoial_SendGift_Times";
    private const string GiftsTakenKey = "Scoial_AcceptGift_Times";
    private const string MostFriendsKey = "Scoial_AllGoodFriends_Count";

    public static int GetScoial_Friends_Count() => MMUtils.GetInt(MostFriendsKey);

    public static void SetScoialClickTimes() => QVAnalyticsHelper.TrackScoialClickTimes(CountUp(LikesGivenKey));

    public static void SetScoial_SendGift_Times() => QVAnalyticsHelper.TrackScoialSendGiftTimes(CountUp(GiftsSentKey));

    public static void SetScoial_AcceptGift_Times() => QVAnalyticsHelper.TrackScoialAcceptGiftTimes(CountUp(GiftsTakenKey));

    /// <summary>Keeps and reports only a new highest count.</summary>
    public static void SetScoial_Friends_Count(int friendCount)
    {
        if (friendCount <= GetScoial_Friends_Count())
            return;
        MMUtils.SetInt(MostFriendsKey, friendCount);
        QVAnalyticsHelper.TrackScoialFriendsTimes(friendCount);
    }

    private static int CountUp(string key)
    {
        int count = MMUtils.GetInt(key) + 1;
        MMUtils.SetInt(key, count);
        return count;
    }
}
