namespace Zuvivi.Social;

/// <summary>Friends, gifts and likes, as the cloud functions report them.</summary>
[Pending]
public sealed partial class FirestoreSocialDataManager : SingletonClass<FirestoreSocialDataManager>
{
    [Pending] public bool HasMessages => false;
    /// <summary>Asks for what friends have sent.</summary>
    /// <param name="showInputMask">The player waits for it.</param>
    [Pending] public void RequestSocialInit(bool showInputMask, Action<bool>? callback) => callback?.Invoke(false);

    public void ResponseSocialInit(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseGetFriendList(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseGetMessages(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseHandleAllMsg(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseGetRecommendFriendList(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseSearchFriend(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseInviteFriend(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseBatchInvite(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseAcceptFriend(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseDeclineFriend(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseDeleteFriend(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseGetUserBaseInfo(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseLikeClick(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseSendGift(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseAcceptGift(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseBatchHandleGift(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseGetProcessGift(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseFriendHelp(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseHelpTask(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseVisitCamp(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseMoveFriends(Dictionary<string, object?> resultDic)
    {
    }
}
