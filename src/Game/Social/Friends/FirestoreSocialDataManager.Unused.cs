namespace Zuvivi.Social;

// The game itself doesn't call these.
public sealed partial class FirestoreSocialDataManager
{
    /// <summary>Sends nothing: the player's own task comes with the start-up reply.</summary>
    public void RequestFriendHelp(string QuestID, int nCount, int tCount, Action<bool>? callBack) { }

    /// <summary>Sends nothing: camps are fetched by the friend service.</summary>
    public void RequestVisitCamp(string friendUid) { }

    public bool NeedRefreshRecommendFriendList() => RecommendFriendDic.Count == 0;

    public LastState LastStateIn { get; set; }

    public static byte[]? TryConvertFromBase64(string text)
    {
        byte[] bytes = new byte[text.Length];
        return Convert.TryFromBase64String(text, bytes, out int length) ? bytes[..length] : null;
    }

    public void ResetSocial()
    {
        HasSocialInit = HasGetFriends = HasGetRecommendFriends = false;
        GiftProcess = GiftLeftSendCount = GiftLeftRecieveCount = TaskAssistCount = 0;
        (FriendTag, SelfTaskHelpData) = ("", null);
        MyFriendDic.Clear();
        SendedGiftIdList.Clear();
        ClearMessages();
    }
}
