/*
 * Sends the gift requests and applies their replies. Each request hands its callback to a
 * SocialCall, and the matching response method puts the reply to the same call, updates the gift
 * lists and counters, and then ends the call, so a callback finds the new state in place. The
 * start-up reply refills the same counters and SendedGiftIdList, while MsgGiftList is filled when
 * messages are read. The rows of the friends panel read both lists to choose their gift buttons.
 */
namespace Zuvivi.Social;

// Gifts and their progress reward. The server counts; the game only keeps what it reports.
public sealed partial class FirestoreSocialDataManager
{
    public const int GiftMaxCountPerDay = 10;

    /// <summary>The progress that the reward needs.</summary>
    public const int GiftProcessCount = 30;

    /// <summary>
    /// TakeGifts and SendGifts go out as op_type and come back in the reply, where they decide
    /// which list changes.
    /// </summary>
    public const int TakeGifts = 1;
    public const int SendGifts = 2;

    private readonly SocialCall<bool> sendGift = new("social-send_gift", "SendGift", false, false) { TakesLateReplies = true };
    private readonly SocialCall<bool> acceptGift = new("social-accept_gift", "AcceptGift", false, false) { TakesLateReplies = true };
    private readonly SocialCall<(bool Succeeded, int Kind, int Count)> batchGift = new(
        "social-handle_gift_message",
        "BatchHandleGift",
        default,
        default
    )
    {
        TakesLateReplies = true,
    };
    private readonly SocialCall<(bool, int)> progressGift = new("social-check_gift_process", "GetProcessGift", default, default)
    {
        TakesLateReplies = true,
    };

    public int GiftProcess { get; private set; }

    public int GiftLeftSendCount { get; private set; }

    public int GiftLeftRecieveCount { get; private set; }

    /// <summary>Friends who were sent a gift today.</summary>
    public List<string> SendedGiftIdList { get; } = [];

    public void RequestSendGift(string friendId, Action<bool>? callBack) => sendGift.Send(callBack, ("friend_uid", friendId));

    public void ResponseSendGift(Dictionary<string, object?>? resultDic)
    {
        if (sendGift.AcceptData(resultDic) is not { } data)
            return;
        // The result isn't used here, so this send is counted locally even if the id was listed
        // already.
        NoteSent(data);
        LocalDB.SetScoial_SendGift_Times();
        ReadGiftCounters(data);
        sendGift.Succeed(true);
    }

    public void RequestAcceptGift(string friendId, Action<bool>? callBack) => acceptGift.Send(callBack, ("friend_uid", friendId));

    public void ResponseAcceptGift(Dictionary<string, object?>? resultDic)
    {
        if (acceptGift.AcceptData(resultDic) is not { } data)
            return;
        MsgGiftList.Remove(data.Text("friend_uid"));
        ReadGiftCounters(data);
        acceptGift.Succeed(true);
    }

    /// <param name="callBack">Receives the success, the kind and the number of gifts.</param>
    public void RequestBatchHandleGift(int type, IEnumerable<string> friendIds, Action<bool, int, int>? callBack) =>
        batchGift.Send(
            outcome => callBack?.Invoke(outcome.Succeeded, outcome.Kind, outcome.Count),
            ("op_type", $"{type}"),
            ("friend_uids", string.Join(',', friendIds))
        );

    public void ResponseBatchHandleGift(Dictionary<string, object?>? resultDic)
    {
        if (!batchGift.Accept(resultDic))
            return;
        var reply = new SocialReply(resultDic);
        int kind = reply.Int("op_type");
        // The counters are taken before the list is checked, so a reply without a list still
        // updates them although the call fails.
        ReadGiftCounters(reply);
        if (reply.List("data") is not { } friends)
        {
            batchGift.Fail();
            return;
        }
        foreach (var friend in friends)
        {
            // Only a friend whose list entry really changes is counted locally. If a send reply
            // names three friends and one was listed already, two sends are counted, yet the
            // callback receives 3.
            if (kind == SendGifts && NoteSent(friend))
                LocalDB.SetScoial_SendGift_Times();
            else if (kind == TakeGifts && MsgGiftList.Remove(friend.Text("friend_uid")))
                LocalDB.SetScoial_AcceptGift_Times();
        }
        batchGift.Succeed((true, kind, friends.Count));
    }

    public void RequestGetProcessGift(Action<bool, int>? callBack) => progressGift.Send(Spread(callBack));

    public void ResponseGetProcessGift(Dictionary<string, object?>? resultDic)
    {
        var reply = new SocialReply(resultDic);
        // Progress is kept before the call judges the reply, so it survives a reply that isn't
        // accepted.
        GiftProcess = reply.Int("gift_process", GiftProcess);
        if (!progressGift.Accept(resultDic))
            return;
        if (reply.Int("full_times") is > 0 and var times)
            progressGift.Succeed((true, times));
        else
            progressGift.Fail();
    }

    /// <summary>
    /// Lists the friend once and tells whether the id was new. A reply without friend_uid changes
    /// nothing and gives false.
    /// </summary>
    private bool NoteSent(SocialReply friend)
    {
        bool isNew = friend.Has("friend_uid") && !SendedGiftIdList.Contains(friend.Text("friend_uid"));
        if (isNew)
            SendedGiftIdList.Add(friend.Text("friend_uid"));
        return isNew;
    }

    /// <summary>
    /// Each current value is its own fallback, so a counter missing from the reply stays as it was
    /// instead of dropping to 0.
    /// </summary>
    private void ReadGiftCounters(SocialReply reply) =>
        (GiftProcess, GiftLeftSendCount, GiftLeftRecieveCount) = (
            reply.Int("gift_process", GiftProcess),
            reply.Int("gift_send_left", GiftLeftSendCount),
            reply.Int("gift_rec_left", GiftLeftRecieveCount)
        );
}
