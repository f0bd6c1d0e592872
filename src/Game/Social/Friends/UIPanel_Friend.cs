namespace Zuvivi.Social;

/// <summary>The friends, their requests and new players to invite, each as a page of rows.</summary>
public sealed partial class UIPanel_Friend : PopupUIBase, IModalDialog
{
    private const float TipSeconds = 2.5f;

    // Most replies come with the next frame, and the busy indicator would flicker.
    private const float WaitSignDelay = 0.3f;

    // Longer than a request's time-out: only a dropped request gets this far.
    private const float LongestWait = 6;

    private readonly List<FriendInfo> friendItemList = [];
    private string? cardID;
    private float waited;
    private float tipLeft;

    public FriendBtnType curSelectType { get; set; } = FriendBtnType.eFriend;

    [Authored]
    private FriendToggleBtn[] toggleBtnList { get; set; } = [];

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private Grid scrollGrid { get; set; } = null!;

    [Authored]
    private SceneObject RedTipForRequest { get; set; } = null!;

    [Authored]
    private SceneObject waitMask { get; set; } = null!;

    [Authored]
    private SceneObject waitSign { get; set; } = null!;

    [Authored]
    private KitNotice noMessagePanel { get; set; } = null!;

    [Authored]
    private SceneObject tipObj { get; set; } = null!;

    [Authored]
    private Label tipText { get; set; } = null!;

    [Authored]
    private SceneObject friendTagObj { get; set; } = null!;

    [Authored]
    private SceneObject searchObj { get; set; } = null!;

    [Authored]
    private Label friendTagText { get; set; } = null!;

    [Authored]
    private Label friendCountText { get; set; } = null!;

    [Authored]
    private SceneObject host { get; set; } = null!;

    private static FirestoreSocialDataManager Social => FirestoreSocialDataManager.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Normal, UIMultiOpenType.OnlyOne, UICycleType.Destory);
        _bgMaskBtn.OnClick(OnClose);
        searchInput.Placeholder = LocalizedText.Get("Friends/SearchHint");
        // The field also submits when it loses the focus.
        searchInput.Submitted += _ =>
        {
            if (Input.WasKeyPressed(Key.Enter))
                Click_SearchFriend();
        };
    }

    public void InitFromDefinition(ModalDialogDefinition definition) =>
        cardID = definition is UIPanelData_Friend { sendCard: true } data ? data.cardid : null;

    public override void OnRefresh() => RefreshToggleState();

    public override void OnShowBegin() => RefreshToggleState();

    public override void OnHideBegin() => CommonUISystem.Instance?.mainPanel.OrNone()?.UpdateFriendState();

    public void OnClose() => ClickCloseBtnEvent();

    public void RefreshToggleState()
    {
        foreach (var tab in toggleBtnList)
            tab.CheckState();
        CheckToRefreshPanel();
        RefreshRedTipForRequest();
    }

    public void CheckToRefreshPanel()
    {
        if (curSelectType == FriendBtnType.eFriend)
            RefreshFriendsPanel();
        else if (curSelectType == FriendBtnType.eRequest)
            RefreshRequestPanel();
        else if (curSelectType == FriendBtnType.eAdd)
            RefreshAddPanel();
    }

    public void ShowWaitMask(bool show)
    {
        waited = 0;
        waitSign.SetActive(false);
        waitMask.SetActive(show);
    }

    /// <summary>A new tip takes the place of one that still shows.</summary>
    public void ShowTips(FriendTip tip)
    {
        if (TipText(tip) is not { } text)
            return;
        (tipText.Text, tipLeft) = (text, TipSeconds);
        tipObj.SetActive(true);
    }

    [Authored]
    public void Click_CopyFriendTag()
    {
        NorvikSdk.CopyText(Social.FriendTag);
        ShowTips(FriendTip.TagCopied);
    }

    protected override void OnFrame()
    {
        if (tipObj.Active && (tipLeft -= Session.Clock.FrameTime) <= 0)
            tipObj.SetActive(false);
        if (!waitMask.Active)
            return;
        waited += Session.Clock.FrameTime;
        waitSign.SetActive(waited > WaitSignDelay);
        if (waited < LongestWait)
            return;
        ShowWaitMask(false);
        CheckToRefreshPanel();
    }

    private static string? TipText(FriendTip tip) =>
        tip switch
        {
            FriendTip.AllGifted or FriendTip.NoneLeftToSend or FriendTip.NoneLeftToTake when Since.IsInDoubt => LocalizedText.Get(
                "Services/Date/Awaited"
            ),
            FriendTip.ListFull => LocalizedText.Get("Friends/Tip_ListFull"),
            FriendTip.InviteSent => LocalizedText.Get("Friends/Tip_InviteSent"),
            FriendTip.GiftSent => LocalizedText.Get("Friends/Tip_GiftSent"),
            FriendTip.GiftTaken => LocalizedText.Get("Friends/Tip_GiftTaken"),
            FriendTip.NoneLeftToSend => LocalizedText.Get("Friends/Tip_NoneLeftToSend"),
            FriendTip.NoneLeftToTake => LocalizedText.Get("Friends/Tip_NoneLeftToTake"),
            FriendTip.EmptySearch => LocalizedText.Get("Friends/Tip_EmptySearch"),
            FriendTip.AlreadyFriends => LocalizedText.Get("Friends/Tip_AlreadyFriends"),
            FriendTip.TagCopied => LocalizedText.Get("Friends/Tip_TagCopied"),
            FriendTip.Accepted => LocalizedText.Get("Friends/Tip_Accepted"),
            FriendTip.Refused => LocalizedText.Get("Friends/Tip_Refused"),
            FriendTip.OwnTag => LocalizedText.Get("Friends/Tip_OwnTag"),
            FriendTip.AllGifted => LocalizedText.Get("Friends/Tip_AllGifted"),
            FriendTip.NoGiftWaits => LocalizedText.Get("Friends/Tip_NoGiftWaits"),
            _ => null,
        };

    private void StartRequestCallBack() => ShowWaitMask(true);

    /// <summary>Takes the wait mask away. False when the panel was closed before the reply came.</summary>
    private bool EndWait()
    {
        if (!this.Exists())
            return false;
        ShowWaitMask(false);
        return true;
    }

    private void RefreshRedTipForRequest() =>
        RedTipForRequest.SetActive(curSelectType != FriendBtnType.eRequest && Social.MsgInviteDic.Count > 0);

    /// <summary>Shows the header and the parts that belong to the selected page; its list's buttons come with the list.</summary>
    private void ShowPageFrame()
    {
        bool isAdding = curSelectType == FriendBtnType.eAdd;
        friendTagObj.SetActive(!isAdding);
        searchObj.SetActive(isAdding);
        btnAddRefresh.SetActive(isAdding);
        btnAddAll.SetActive(false);
        requestButtons.SetActive(false);
        FriendGroupObj.SetActive(curSelectType == FriendBtnType.eFriend);
        host.SetActive(curSelectType != FriendBtnType.eFriend);
        friendTagText.Text = Social.FriendTag;
        friendCountText.Text = NumberText.Of($"{Social.MyFriendDic.Count}/{FirestoreSocialDataManager.MaxFriendCount}");
    }

    private void ShowEmptyPage([Names(ContentKind.Term)] string term, string picture)
    {
        scrollView.Object.SetActive(false);
        noMessagePanel.Show(LocalizedText.Get(term), picture);
    }

    private void ShowFailure(bool timedOut) =>
        ShowEmptyPage(timedOut ? "Dialogs/Friends_Connection_Error" : "Script/Friend_Generic_Error", "icon_cloud");

    private void ShowRows(IEnumerable<(FriendData Player, FriendItemType Kind)> entries)
    {
        noMessagePanel.Hide();
        scrollView.Object.SetActive(true);
        int count = 0;
        foreach (var (player, kind) in entries)
        {
            if (count == friendItemList.Count && !AddRow())
                break;
            friendItemList[count++].SetData(player, kind);
        }
        foreach (var (index, row) in friendItemList.Index())
            row.Object.SetActive(index < count);
        scrollGrid.Reposition();
        scrollView.InvalidateBounds();
        scrollView.ResetPosition();
    }

    private bool AddRow()
    {
        if (UIPoolManager.Instance!.Spawn(FriendInfo.Template, scrollGrid.Object)?.Get<FriendInfo>() is not { } row)
            return false;
        row.StartRequestCallBack = StartRequestCallBack;
        row.DealGiftCallBack = DealGiftCallBack;
        row.DealInviteMsgCallBack = row.SendInviteCallBack = row.DealReceiveCardBack = PageChanged;
        friendItemList.Add(row);
        return true;
    }
}
