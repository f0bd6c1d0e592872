using System.Text.Json;

namespace Zuvivi.App;

// Routes the replies of cloud functions to the features that called them.
public sealed partial class Game
{
    private static readonly Dictionary<string, Action<Dictionary<string, object?>>> replies = new()
    {
        ["social-init"] = reply => FirestoreSocialDataManager.Instance.ResponseSocialInit(reply),
        ["social-my_friends"] = reply => FirestoreSocialDataManager.Instance.ResponseGetFriendList(reply),
        ["social-friend_messages"] = reply => FirestoreSocialDataManager.Instance.ResponseGetMessages(reply),
        ["social-handle_all_message"] = reply => FirestoreSocialDataManager.Instance.ResponseHandleAllMsg(reply),
        ["social-recommend_friends"] = reply => FirestoreSocialDataManager.Instance.ResponseGetRecommendFriendList(reply),
        ["social-search_friend_by_tag"] = reply => FirestoreSocialDataManager.Instance.ResponseSearchFriend(reply),
        ["social-invite_friend"] = reply => FirestoreSocialDataManager.Instance.ResponseInviteFriend(reply),
        ["social-batch_invite"] = reply => FirestoreSocialDataManager.Instance.ResponseBatchInvite(reply),
        ["social-accept_friend"] = reply => FirestoreSocialDataManager.Instance.ResponseAcceptFriend(reply),
        ["social-decline_friend"] = reply => FirestoreSocialDataManager.Instance.ResponseDeclineFriend(reply),
        ["social-delete_friend"] = reply => FirestoreSocialDataManager.Instance.ResponseDeleteFriend(reply),
        ["social-get_user_info"] = reply => FirestoreSocialDataManager.Instance.ResponseGetUserBaseInfo(reply),
        ["social-like_click"] = reply => FirestoreSocialDataManager.Instance.ResponseLikeClick(reply),
        ["social-send_gift"] = reply => FirestoreSocialDataManager.Instance.ResponseSendGift(reply),
        ["social-accept_gift"] = reply => FirestoreSocialDataManager.Instance.ResponseAcceptGift(reply),
        ["social-handle_gift_message"] = reply => FirestoreSocialDataManager.Instance.ResponseBatchHandleGift(reply),
        ["social-check_gift_process"] = reply => FirestoreSocialDataManager.Instance.ResponseGetProcessGift(reply),
        ["social-task_refresh"] = reply => FirestoreSocialDataManager.Instance.ResponseFriendHelp(reply),
        ["social-task_assist"] = reply => FirestoreSocialDataManager.Instance.ResponseHelpTask(reply),
        ["social-view_data"] = reply => FirestoreSocialDataManager.Instance.ResponseVisitCamp(reply),
        ["client_move_friends"] = reply => FirestoreSocialDataManager.Instance.ResponseMoveFriends(reply),
        ["social-visit_camp"] = reply =>
        {
            NorvikSdk.HideProgressBar();
            QVSocialFriendsService.OnResponseVisitCamp(reply);
        },
        ["social-confirm_invite"] = OnConfirmInvite,
        ["card-sendcard"] = reply => CardManager.Instance.ResponseSendCard(reply),
        ["card-receivecard"] = reply => CardManager.Instance.ResponseReceiveCard(reply),
        ["eventrank-try_get_group"] = reply => EventRankManager.Instance.ResponseTryGetGroup(reply),
        ["eventrank-get_group_list"] = reply => EventRankManager.Instance.ResponseGetGroupList(reply),
        ["rank_init"] = reply => EventLevelFirestoreRank.Instance.ResponseRankInit(reply),
        ["rank_get_ranks"] = reply => EventLevelFirestoreRank.Instance.ResponseGetRankList(reply),
        ["admin-delete_data"] = Modal_Settings.ResponseDeleteUserData,
        ["level-get_message"] = reply => Snap_Message.Instance.ParseGetSnapMessage(reply),
        ["level-delete_message"] = reply => Snap_Message.Instance.ParseDeleteSnapMessage(reply),
        ["date"] = reply => NetworkHelper.Instance.OnGetServerTimeSuccess(ServerUtils.GetString(reply, "value")),
        ["admin-app_feedback"] = UIPanel_Feedback.OnAnswer,
    };

    /// <summary>Begins to listen for answers. Those that come earlier are dropped.</summary>
    public static void OnRegistCloudFunction()
    {
        NorvikSdkListener.OnCloudFunctionResult += Route;
        NorvikSdkListener.OnCloudFunctionFailed += failure => CardManager.Instance.OnCloudFunctionFailed(failure);
        // A failure of any function also fails those who wait for the time.
        NorvikSdkListener.OnCloudFunctionFailed += _ => NetworkHelper.Instance.OnGetServerTimeFail();
        // The player waits for these two, and is told.
        NorvikSdkListener.OnCloudFunctionFailed += static text =>
        {
            if (text.StartsWith(Modal_Settings.DeleteData, StringComparison.Ordinal))
                Modal_Settings.ResponseDeleteUserData([]);
            else if (text.StartsWith(UIPanel_Feedback.Function, StringComparison.Ordinal))
                UIPanel_Feedback.OnAnswer([]);
        };
    }

    private static void Route(string data)
    {
        if (data.IsNullOrEmpty() || data.Split('|') is not [var functionName, var reply])
            return;
        EndBusy(functionName);
        try
        {
            var members = Json.ReadDict(reply);
            if (members.IsNullOrEmpty())
                return;
            if (replies.TryGetValue(functionName, out var answer))
            {
                answer(members);
                return;
            }
            NorvikSdk.HideProgressBar();
            MyDebug.LogErrorSp($"[OnCloudFcRes] functionName:{functionName} no switch handle!");
        }
        catch (Exception error)
        {
            NorvikSdk.HideProgressBar();
            // The reply may hold what belongs to other players, and a reader's error quotes from it.
            string text = $"[OnCloudFcRes]: parse error! {functionName}, {reply.Length} characters";
            if (error is JsonException)
                MyDebug.LogErrorSp(text);
            else
                MyDebug.LogErrorSp(error, text);
        }
    }

    private static void OnConfirmInvite(Dictionary<string, object?> reply)
    {
        if (ServerUtils.GetString(reply, "result") != "ok" || !reply.ContainsKey("data"))
            return;
        var my = My.Friends;
        var data = Json.ReadDict(ServerUtils.GetString(reply, "data"));
        if (int.TryParse(ServerUtils.GetString(data, "invite_num"), out int number))
            my.ConfirmInviteNum = number;
        if (!reply.ContainsKey("refresh_time_secs"))
        {
            my.RemainSeconds = -1;
        }
        else
        {
            if (int.TryParse(ServerUtils.GetString(reply, "refresh_time_secs"), out int seconds))
                my.RemainSeconds = seconds;
            my.ConfirmedAt = (float)Session.Clock.RealTime;
        }
        my.OnConfirmInvite?.Invoke();
    }
}
