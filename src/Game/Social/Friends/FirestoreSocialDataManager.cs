/*
 * Holds the social caches and fills them from two replies: the start-up reply, which also brings
 * the tag, counters and the player's own task, and the messages reply. Both call ClearMessages and
 * then ReadMessages, which sorts the entries by type into invitations, gifts, help requests and
 * cards. That order matters, because ReadMessages only adds. The time of the last reading is
 * shared too, and NeedRequestMsgAgin uses it to tell whether the messages have grown old.
 */
namespace Zuvivi.Social;

/// <summary>
/// Friends, gifts and likes, as the cloud functions report them. The caches are never saved, and replies rebuild them in place.
/// </summary>
public sealed partial class FirestoreSocialDataManager : SingletonClass<FirestoreSocialDataManager>
{
    /// <summary>The elf power at which friends open.</summary>
    public const int openPower = 40;

    /// <summary>
    /// A friends row refuses to send an invitation once MyFriendDic holds this many.
    /// </summary>
    public const int MaxFriendCount = 99;

    private const float MaskSeconds = 5;
    private const float MessagesFreshSeconds = 360;

    private readonly SocialCall<bool> init = new("social-init", "SocialInit", false, false);
    private readonly SocialCall<bool> messages = new("social-friend_messages", "GetMessages", false, false);
    /// <summary>
    /// Set when messages are read from either reply, not when they are requested; null until the
    /// first reading.
    /// </summary>
    private double? lastRequestMsgTime;
    /// <summary>
    /// Belongs to the last start-up request that was sent, so that its reply closes only a mask
    /// which that request opened.
    /// </summary>
    private bool isShowMask;

    public enum LastState
    {
        InHome = 0,
        InEvent = 1,
        Infestival = 2,
    }

    public bool HasSocialInit { get; private set; }

    /// <summary>The player's own tag, which others search for.</summary>
    public string FriendTag { get; private set; } = "";

    /// <summary>Likes that the player's camp has received.</summary>
    public int LikesCount { get; private set; }

    /// <summary>Invitations to the player, by sender.</summary>
    public OrderedDictionary<string, FriendData> MsgInviteDic { get; } = [];

    /// <summary>Friends whose gift waits.</summary>
    public List<string> MsgGiftList { get; } = [];

    /// <summary>Friends' open requests for help.</summary>
    public Dictionary<string, TaskHelpData> MsgHelpDic { get; } = [];

    public List<FriendCardData> MsgCardList { get; } = [];

    /// <summary>An invitation, a gift or a card is pending. Requests for help don't count.</summary>
    public bool HasMessages => MsgInviteDic.Count > 0 || MsgGiftList.Count > 0 || MsgCardList.Count > 0;

    /// <summary>
    /// The comparison is exact, so "OK" or a missing result gives false.
    /// </summary>
    public static bool IsResultOK(Dictionary<string, object?>? reply) => new SocialReply(reply).Text("result") == "ok";

    public static bool CheckMessage(Dictionary<string, object?>? reply, string text) => new SocialReply(reply).Text("message") == text;

    /// <summary>Asks before a camp is entered or left, or a friend removed.</summary>
    public static void SocialConfirm(string friendUid, int opType, string name, int dot, Action? callBack) =>
        UIManager.Show(new FriendConfirmModalDefinition(friendUid, opType, name, dot, callBack));

    /// <summary>
    /// True before the first reading and once more than 360 seconds have passed. After a reading at
    /// 100 it is still false at 460 and true just after.
    /// </summary>
    public bool NeedRequestMsgAgin() => lastRequestMsgTime is not { } last || Session.Clock.RealTime - last > MessagesFreshSeconds;

    /// <summary>Asks for the tag, the counters and what friends have sent.</summary>
    /// <param name="showMask">Shows the wait mask until the reply arrives.</param>
    public void RequestSocialInit(bool showMask, Action<bool>? callBack)
    {
        // When nothing is sent, the mask and its flag stay untouched, as they belong to the
        // earlier request.
        if (!init.Send(callBack))
            return;
        isShowMask = showMask;
        if (showMask)
            UIMostTopInteractiveMask.Instance.Open(MaskSeconds);
    }

    public void ResponseSocialInit(Dictionary<string, object?>? resultDic)
    {
        // The mask closes before the reply is judged, so a failed reply frees the screen as well.
        if (init.IsInFlight && isShowMask)
            UIMostTopInteractiveMask.Instance.Close();
        if (init.AcceptData(resultDic) is not { } data)
            return;
        (FriendTag, LikesCount) = (data.Text("tag"), data.Int("likes", LikesCount));
        // An absent count leaves the old one, while a reported 0 is stored, both here and in
        // LocalDB.
        if (data.Has("friendcount"))
            LocalDB.SetScoial_Friends_Count(MyFriendCount = data.Int("friendcount"));
        ReadGiftCounters(data);
        TaskAssistCount = data.Int("task_assist", TaskAssistCount);
        SendedGiftIdList.Clear();
        // Blank entries are dropped: "a,,b" gives a and b.
        SendedGiftIdList.AddRange(data.Text("target_send").Split(',', StringSplitOptions.RemoveEmptyEntries));
        ClearMessages();
        // The start-up reply keeps an invitation's time under "time", the messages reply under
        // "timestamp". Without messages an empty reply is read, which still notes the time of
        // reading.
        ReadMessages(data.Object("messages") ?? default, "time");
        ReadOwnTask(data.Object("daily_task"));
        if (data.Int("recentlikecount") is > 0 and var recent)
            LocalDB.CheckLikesCount(recent);
        // Set before the call succeeds, so a callback already finds the manager ready.
        HasSocialInit = true;
        init.Succeed(true);
        CommonUISystem.Instance?.mainPanel.OrNone()?.UpdateFriendState();
    }

    public void RequestGetMessages(Action<bool>? callBack) => messages.Send(callBack);

    public void ResponseGetMessages(Dictionary<string, object?>? resultDic)
    {
        if (!messages.Accept(resultDic))
            return;
        // The old messages go even when the accepted reply brings no data.
        ClearMessages();
        if (new SocialReply(resultDic).Object("data") is not { } data)
            return;
        ReadMessages(data, "timestamp");
        messages.Succeed(true);
    }

    /// <summary>
    /// Adapts a callback with two parameters to a call whose outcome is a pair. Null stays null, so
    /// the result never wraps a missing callback.
    /// </summary>
    private static Action<(TA, TB)>? Spread<TA, TB>(Action<TA, TB>? callBack) =>
        callBack is null ? null : outcome => callBack(outcome.Item1, outcome.Item2);

    private void ClearMessages()
    {
        MsgInviteDic.Clear();
        MsgGiftList.Clear();
        MsgHelpDic.Clear();
        MsgCardList.Clear();
    }

    /// <summary>
    /// Adds to the four collections, which the caller has to clear first. Entries without a type
    /// are skipped.
    /// </summary>
    private void ReadMessages(SocialReply all, string inviteTimeKey)
    {
        lastRequestMsgTime = Session.Clock.RealTime;
        foreach (var (_, message) in all.Entries.Where(static entry => entry.Value.Has("type")))
        {
            string uid = message.Text("uid");
            switch (message.Text("type"))
            {
                // One invitation is kept per sender; a later one replaces the earlier.
                case "invite":
                    MsgInviteDic[uid] = message.AsPlayer(inviteTimeKey);
                    break;
                case "daily_task":
                    // Only a request that nobody has completed and whose end, in UTC ticks, is
                    // still ahead is kept.
                    if (message.Object("content") is { } task && !task.Has("completed") && task.Long("EndTime") > TimeUtils.UtcNow.Ticks)
                    {
                        MsgHelpDic[uid] = task.AsTask();
                        LocalDB.UpdateFriendHelpIDs(uid, true);
                    }
                    break;
                case "card":
                    // Cards aren't merged by sender, so one friend can have several waiting.
                    MsgCardList.Add(new(message.AsPlayer(), message.Text("cardid"), message.Long("timestamp")));
                    break;
                // Any other type counts as a gift, listed once per sender. A new message type
                // therefore needs its own case, or it would show up as a gift.
                default:
                    if (!MsgGiftList.Contains(uid))
                        MsgGiftList.Add(uid);
                    break;
            }
        }
    }
}
