/*
 * Shows one player as a row and turns clicks on its buttons into requests. SetData stores the
 * player and the row's kind, and RefreshUI then switches the buttons by that kind and by the lists
 * of the social manager. Invitation and gift clicks pass through Request, which reports the
 * outcome with a FriendTip to the callback set for that action; card clicks go through
 * CardManager. The row doesn't redraw itself after a reply, so RefreshUI or RefreshGiftBtnState
 * has to be called for that.
 */
using System.Globalization;
using static Zuvivi.Social.FriendItemType;

namespace Zuvivi.Social;

/// <summary>A row of the friends panel: a player with the buttons that fit the row's kind.</summary>
public sealed class FriendInfo : Component
{
    [Names(ContentKind.Template)]
    public const string Template = "UIPanel_FriendInfo";

    private FriendItemType mType;

    /// <summary>
    /// Starts as a player with an empty UID, so that clicks before SetData do nothing.
    /// </summary>
    public FriendData mData { get; private set; } = new();

    /// <summary>Called just before a request is sent.</summary>
    public Action? StartRequestCallBack { get; set; }

    /// <summary>
    /// Receives the success and a tip. False comes with the reason when the row itself refused to
    /// send, and with FriendTip.None when the request failed. The invite and gift callbacks below
    /// follow the same rule.
    /// </summary>
    public Action<bool, FriendTip>? DealInviteMsgCallBack { get; set; }

    public Action<bool, FriendTip>? SendInviteCallBack { get; set; }

    public Action<bool, FriendTip>? DealGiftCallBack { get; set; }

    /// <summary>
    /// Called only after a card was taken and removed from the list, so it receives no failures.
    /// </summary>
    public Action<bool, FriendTip>? DealReceiveCardBack { get; set; }

    /// <summary>
    /// The members marked Authored start as null and nothing in this class assigns them. They have
    /// to be filled before SetData, which uses them at once.
    /// </summary>
    [Authored]
    private Label nameTxt { get; set; } = null!;

    [Authored]
    private KitPortrait Avatar { get; set; } = null!;

    [Authored]
    private Label powerTxt { get; set; } = null!;

    [Authored]
    private SceneObject likesObj { get; set; } = null!;

    [Authored]
    private Label likesTxt { get; set; } = null!;

    [Authored]
    private SceneObject btn_Visit { get; set; } = null!;

    [Authored]
    private SceneObject btn_AcceptGift { get; set; } = null!;

    [Authored]
    private SceneObject btn_SendGift { get; set; } = null!;

    [Authored]
    private SceneObject btn_Sended { get; set; } = null!;

    [Authored]
    private SceneObject sentTick { get; set; } = null!;

    [Authored]
    private SceneObject btn_ConfirmInvite { get; set; } = null!;

    [Authored]
    private SceneObject btn_RefuseInvite { get; set; } = null!;

    [Authored]
    private SceneObject btn_SendInvite { get; set; } = null!;

    [Authored]
    private SceneObject btn_ReceiveCard { get; set; } = null!;

    [Authored]
    private Label label_ReceiveCard { get; set; } = null!;

    [Authored]
    private SceneObject btn_SendCard { get; set; } = null!;

    [Authored]
    private SceneObject obj_TaskHelp { get; set; } = null!;

    private static FirestoreSocialDataManager Social => FirestoreSocialDataManager.Instance;

    private bool HasPlayer => mData.UID.Length > 0;

    /// <summary>
    /// Null for a plain player and also for card data with an empty cardId, so the card clicks need
    /// only this one test.
    /// </summary>
    private FriendCardData? mCardData => mData is FriendCardData { cardId.Length: > 0 } card ? card : null;

    public void SetData(FriendData friend, FriendItemType type)
    {
        (mData, mType) = (friend, type);
        RefreshUI();
    }

    public void RefreshUI()
    {
        (nameTxt.Text, powerTxt.Text, likesTxt.Text) = (mData.Name, mData.Power.ToThousandthString(), mData.Likes.ToThousandthString());
        Avatar.Show(mData.Avatar, mData.Gender);
        likesObj.SetActive(mType == eFriend);
        btn_Visit.SetActive(mType is eFriend or eAdd);
        btn_ConfirmInvite.SetActive(mType == eInvite);
        btn_RefuseInvite.SetActive(mType == eInvite);
        btn_SendInvite.SetActive(mType == eAdd);
        // The help mark follows the open requests at the time of the redraw, so it goes out only
        // at the next RefreshUI after a request is dropped.
        obj_TaskHelp.SetActive(mType == eFriend && Social.MsgHelpDic.ContainsKey(mData.UID));
        btn_ReceiveCard.SetActive(mType == eReceiveCard);
        label_ReceiveCard.Object.SetActive(mType == eReceiveCard);
        // A row of this kind without a card leaves the place in the text blank, since
        // string.Format writes null as nothing.
        if (mType == eReceiveCard)
            label_ReceiveCard.Text = string.Format(CultureInfo.CurrentCulture, LocalizedText.Get("Friends/OffersCard"), mCardData?.cardId);
        btn_SendCard.SetActive(mType == eSendCard);
        RefreshGiftBtnState();
    }

    /// <summary>
    /// Can be called alone after a gift reply, without redrawing the rest. A friend's row shows
    /// either the send button or the sent one, never both; the accept button depends only on
    /// whether a gift waits.
    /// </summary>
    public void RefreshGiftBtnState()
    {
        bool wasSent = Social.SendedGiftIdList.Contains(mData.UID);
        btn_AcceptGift.SetActive(mType == eFriend && Social.MsgGiftList.Contains(mData.UID));
        btn_SendGift.SetActive(mType == eFriend && !wasSent);
        btn_Sended.SetActive(mType == eFriend && wasSent);
        sentTick.SetActive(!Since.IsInDoubt);
    }

    [Authored]
    public void Click_ShowUserInfo()
    {
        if (HasPlayer)
            UIManager.Show(new ProfileModalDefinition(true, mData.UID) { isSocialFirend = true });
    }

    [Authored]
    public void Click_VisitCamp()
    {
        if (HasPlayer)
            FriendsSystem.Instance.VisitCamp(mData.UID);
    }

    [Authored]
    public void Click_ConfirmInvite() => Request(Social.RequestAcceptFriend, DealInviteMsgCallBack, FriendTip.Accepted);

    [Authored]
    public void Click_RefuseInvite() => Request(Social.RequestDeclineFriend, DealInviteMsgCallBack, FriendTip.Refused);

    /// <summary>
    /// The checks use the caches at the moment of the click, and friendship comes first: with a
    /// full list, a player who is a friend already gives AlreadyFriends. With 98 friends the
    /// invitation is still sent, with 99 it gives ListFull.
    /// </summary>
    [Authored]
    public void Click_SendInvite() =>
        Request(
            Social.RequestInviteFriend,
            SendInviteCallBack,
            FriendTip.InviteSent,
            Social.IsMyFriend(mData.UID) ? FriendTip.AlreadyFriends
                : Social.MyFriendDic.Count >= FirestoreSocialDataManager.MaxFriendCount ? FriendTip.ListFull
                : null
        );

    /// <summary>
    /// The number left is what the server last reported. It is 0 until a reply brings it, so an
    /// earlier click is refused with NoneLeftToSend.
    /// </summary>
    [Authored]
    public void Click_SendGift() =>
        Request(
            Social.RequestSendGift,
            DealGiftCallBack,
            FriendTip.GiftSent,
            Social.GiftLeftSendCount < 1 ? FriendTip.NoneLeftToSend : null
        );

    /// <summary>
    /// Taking has its own limit, so a waiting gift can be refused while gifts can still be sent.
    /// </summary>
    [Authored]
    public void Click_AcceptGift() =>
        Request(
            Social.RequestAcceptGift,
            DealGiftCallBack,
            FriendTip.GiftTaken,
            Social.GiftLeftRecieveCount < 1 ? FriendTip.NoneLeftToTake : null
        );

    [Authored]
    public void Click_SendCard()
    {
        // The friends panel is closed by the callback given to CardManager, not by the click
        // itself.
        if (mCardData is { } card)
            CardManager.Instance.GiveCard(card, static () => UIManager.Instance?.CloseUIPanel(UIPanelData_Friend.Panel));
    }

    [Authored]
    public void Click_ReceiveCard()
    {
        if (mCardData is not { } card || Social.MsgCardList.Count == 0)
            return;
        // The callback keeps the card of the click, even if SetData gives the row another player
        // meanwhile.
        CardManager.Instance.TakeCard(card, () =>
        {
            // FriendCardData defines no equality, so Remove looks for this very object. If the
            // messages were read again in the meantime, the list holds new objects, nothing is
            // removed and no success is reported.
            if (Social.MsgCardList.Remove(card))
                DealReceiveCardBack?.Invoke(true, FriendTip.Accepted);
        });
    }

    /// <param name="refusal">Why nothing is sent.</param>
    private void Request(Action<string, Action<bool>> request, Action<bool, FriendTip>? report, FriendTip done, FriendTip? refusal = null)
    {
        // A row without a player ignores the click and reports nothing.
        if (!HasPlayer)
            return;
        // A refusal is reported at once, without StartRequestCallBack, so an owner that shows a
        // wait there isn't left with one that no reply would end.
        if (refusal is { } tip)
        {
            report?.Invoke(false, tip);
            return;
        }
        StartRequestCallBack?.Invoke();
        // The report and the UID are those of the click, so a row that is reused before the reply
        // still reports to the callback it had then.
        request(mData.UID, succeeded => report?.Invoke(succeeded, succeeded ? done : FriendTip.None));
    }
}
