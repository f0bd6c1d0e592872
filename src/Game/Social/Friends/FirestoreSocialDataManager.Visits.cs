/*
 * Keeps the state of the visited camp and handles likes, help with a friend's task, the player's
 * own task and the move of friends between accounts. VisitFirebaseId ties these together: it
 * decides whether a like belongs to the current visit and which help request is dropped after a
 * reply, so it has to be set before either is sent. Likes go from RequestLikeClick through
 * ResponseLikeClick to the local function Liked, which updates the caches and calls back. A
 * completed move asks for the start-up data again.
 */
namespace Zuvivi.Social;

// The visited camp with its likes and help task, and moving friends to another account.
public sealed partial class FirestoreSocialDataManager
{
    /// <summary>
    /// These two codes go to the help callback with a null task; 0 goes with a task that was
    /// helped.
    /// </summary>
    public const int TaskWasCompleted = 1;
    public const int TaskExpired = 2;

    private const float LongTimeOut = 6.6f;

    private readonly SocialCall<(bool, int)> like = new("social-like_click", "LikeClick", default, default) { TakesLateReplies = true };
    private readonly SocialCall<(TaskHelpData?, int)> helpTask = new("social-task_assist", "HelpTask", default, default, LongTimeOut)
    {
        TakesLateReplies = true,
    };
    private readonly SocialCall<bool> moveFriends = new("client_move_friends", "MoveFriends", false, false, LongTimeOut)
    {
        TakesLateReplies = true,
    };

    public string VisitFirebaseId { get; set; } = "";

    public string VisitFriendTag { get; set; } = "";

    public VisitUserData? VisitUserData { get; set; }

    public int VisitLikesCount { get; set; }

    /// <summary>The player has liked the camp during this visit.</summary>
    public bool VisitLikesClicked { get; set; }

    /// <summary>
    /// Null when the latest start-up reply held no task, and after ResetSocial.
    /// </summary>
    public TaskHelpData? SelfTaskHelpData { get; private set; }

    public int TaskAssistCount { get; private set; }

    /// <summary>Converts a value of a reply through its JSON text.</summary>
    public static T? GetData<T>(object? data) => data is null ? default : Json.Read<T>(Json.Write(data));

    /// <param name="callBack">Receives the success and the new number of likes.</param>
    public void RequestLikeClick(string firebaseId, Action<bool, int>? callBack)
    {
        // The game action counts once the request is sent, not when the reply comes, so a refused
        // like doesn't take it back.
        if (like.Send(Liked, ("target_id", firebaseId)))
            GameTaskHandler.TryTriggerAction(GameActionTypeID.FriendSendLike, 1, isTotal: false);

        // The reply holds no user id, and the liked player needn't be the visited one.
        void Liked((bool Succeeded, int Likes) outcome)
        {
            // The flag is only ever raised here: a failed repeat or a like for another player
            // leaves an earlier like standing.
            VisitLikesClicked |= outcome.Succeeded && firebaseId == VisitFirebaseId;
            // The showcase friend's camp comes from the game's own files, which can't count.
            if (outcome.Succeeded && firebaseId == QVSocialFriendsService.ShowcaseVisit)
                MyEasySave.Save(QVSocialFriendsService.ShowcaseLikes, outcome.Likes);
            // The callback runs before the friend's entry is updated, so it should use the number
            // it receives and not friend.Likes.
            callBack?.Invoke(outcome.Succeeded, outcome.Likes);
            if (!outcome.Succeeded || !MyFriendDic.TryGetValue(firebaseId, out var friend))
                return;
            friend.Likes = outcome.Likes;
            LocalDB.SetScoialClickTimes();
        }
    }

    public void ResponseLikeClick(Dictionary<string, object?>? resultDic)
    {
        if (!like.Accept(resultDic))
            return;
        // A repeated like is recognised by this exact text. With any other wording the reply is
        // judged by its data field instead.
        if (CheckMessage(resultDic, "Likes cannot be repeated"))
        {
            Session.Log.Info("ResponseLikeClick:Likes cannot be repeated!");
            Toast.ShowTip(LocalizedText.Get("Dialogs/Friend_LikedTip"), InfoTextColorID.Red);
            like.Fail();
        }
        else if (new SocialReply(resultDic).IntOrNone("data") is { } likes)
        {
            // The test is for presence, so a total of 0 still counts as success.
            like.Succeed((true, likes));
        }
        else
        {
            like.Fail();
        }
    }

    /// <summary>The like button of a visited camp's card.</summary>
    /// <param name="liked">Redraws the card.</param>
    public void LikeVisitedCamp(Action liked)
    {
        // Liked raises this flag when a like for this camp succeeds, so a second click in the same
        // visit shows the tip and sends nothing.
        if (VisitLikesClicked)
        {
            Toast.ShowTip(LocalizedText.Get("ScreenUI/Modal/Friend/Friend_14"), InfoTextColorID.Red);
            return;
        }
        RequestLikeClick(VisitFirebaseId, (succeeded, likes) =>
        {
            if (!succeeded)
                return;
            // Both copies of the number are set before the redraw, which may read either. The
            // second is skipped when the visit has no user data or extra info.
            VisitLikesCount = likes;
            VisitUserData?.userExtraInfo?.likeCount = likes;
            liked();
            if (VisitUserData is not null)
                Toast.ShowTip(LocalizedText.Get("ScreenUI/Modal/Friend/Friend_13"), InfoTextColorID.Red);
        });
    }

    /// <summary>The profile button of a visited camp's card.</summary>
    public void ShowVisitedProfile()
    {
        if (VisitUserData?.userExtraInfo is null)
            Toast.ShowTip(LocalizedText.Get("ScreenUI/Modal/Friend/Friend_15"), InfoTextColorID.Red);
        else
            UIManager.Show(new ProfileModalDefinition(true, VisitFriendTag) { isVisitCamp = true });
    }

    public void ResponseFriendHelp(Dictionary<string, object?>? resultDic)
    {
        // A null or empty reply keeps the current task, but a reply that has content and no data
        // object clears it.
        if (!resultDic.IsNullOrEmpty())
            SelfTaskHelpData = new SocialReply(resultDic).Object("data")?.AsTask();
    }

    public void RequestHelpTask(string friendId, Action<TaskHelpData?, int>? callBack) =>
        helpTask.Send(Spread(callBack), ("target_id", friendId));

    public void ResponseHelpTask(Dictionary<string, object?>? resultDic)
    {
        var reply = new SocialReply(resultDic);
        // The two refusals are told apart by their message before anything else is read. For
        // example, "task expired" removes the request from the open ones and finishes the call
        // with (null, 2).
        if (reply.Text("message") is ("task was completed" or "task expired") and var refusal)
        {
            Session.Log.Info($"ResponseHelpTask:{refusal}!");
            MsgHelpDic.Remove(VisitFirebaseId);
            helpTask.Finish((null, refusal == "task expired" ? TaskExpired : TaskWasCompleted));
            return;
        }
        // The counter is taken over even when the reply carries no task.
        TaskAssistCount = reply.Int("task_assist", TaskAssistCount);
        helpTask.AcceptData(resultDic);
        if (reply.Object("data") is not { } task)
            return;
        // The entry is found by the visited camp, not by the id that the request was sent for, so
        // help has to be requested for the owner of that camp.
        MsgHelpDic.Remove(VisitFirebaseId);
        helpTask.Succeed((task.AsTask(), 0));
        LocalDB.AddFriendHelpRewardCount();
    }

    public void ResponseVisitCamp(Dictionary<string, object?>? dataDic) { }

    /// <summary>Moves another account's friends to the player's.</summary>
    public void RequestMoveFriends(string sourceId) => moveFriends.Send(null, ("source_uid", sourceId));

    public void ResponseMoveFriends(Dictionary<string, object?>? resultDic)
    {
        if (!moveFriends.Accept(resultDic))
            return;
        Session.Log.Info("ResponseMoveFriends:Move Friends Success!");
        moveFriends.Succeed(true);
        // The start-up reply brings the friend count and messages up to date for the merged
        // account; it is fetched without a mask or callback.
        RequestSocialInit(false, null);
    }

    /// <summary>
    /// Replaces the player's own task; null clears it.
    /// </summary>
    private void ReadOwnTask(SocialReply? task)
    {
        SelfTaskHelpData = task?.AsTask();
        // The helper is added only when each of the six fields is there. A power, gender or likes
        // value of 0 passes, since the pattern tests for presence; one missing field leaves the
        // task without a helper.
        if (
            task?.Object("completed") is { } helper
            && helper.Has("uid")
            && helper.Has("name")
            && helper.Has("image")
            && (helper.IntOrNone("power"), helper.IntOrNone("gender"), helper.IntOrNone("likes")) is ({ } power, { } gender, { } likes)
        )
        {
            SelfTaskHelpData!.SetCompleted(helper.Text("uid"), helper.Name(), helper.Text("image"), power, gender, likes);
        }
    }
}
