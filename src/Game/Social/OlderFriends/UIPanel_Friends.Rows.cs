namespace Zuvivi.Social;

// The rows of the three tabs, which share one list.
public sealed partial class UIPanel_Friends
{
    private const int PooledRows = 5;

    private readonly List<UI_Friends_Item> rows = [];

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private Grid grid { get; set; } = null!;

    [Authored]
    private KitNotice notice { get; set; } = null!;

    [Authored]
    private Label friendList_friendsCount { get; set; } = null!;

    [Authored]
    private Label friendList_canGiveGiftCount { get; set; } = null!;

    [Authored]
    private Label message_Label_TotalCollectedGift { get; set; } = null!;

    [Authored]
    private SceneObject message_CollectedAllBtn { get; set; } = null!;

    [Authored]
    private Label search_ScrollViewTip { get; set; } = null!;

    private static List<FriendsData_Message> Gifts =>
        Friends.messageList.FindAll(static message => message.MessageType == FriendsMessageType.Gift);

    private static string VisitText => LocalizedText.Get("Dialogs/Clan_Main_UI_Visit");

    public void RefreshFriendsUIItemList(bool resetPosition)
    {
        Friends.TryAddOrRemoveCoraluneUser_Friend();
        int giftsLeft = FriendsSystem.MaxGiveGiftCountOneDay - UtilRecorder.Instance.GetFriend_TotalGiveGiftCountToday();
        friendList_canGiveGiftCount.Text = giftsLeft.ToThousandthString();
        friendList_friendsCount.Text = Fill("Script/Friend_Count", $"{Friends.MyFriendList.Count}");
        var redraw = WhileShown(() => RefreshFriendsUIItemList(false));
        List<FriendsData_People> people = isActiveEditMode ? [.. Friends.MyFriendList] : [Friends.myselfData, .. Friends.MyFriendList];
        DrawRows(people, resetPosition, (row, person, uid) =>
        {
            if (isActiveEditMode)
            {
                row.SetItemInfo_FriendsList_EditorMode(false, person, LocalizedText.Get("Dialogs/Friend_Delete_Message"), () =>
                    Confirm(
                        "Dialogs/Friend_Alredy_Friend_Button",
                        "Dialogs/Friend_Gift_Left_Popup_Desc",
                        "Dialogs/Friend_Delete_Message",
                        () => Friends.DeleteFriend(uid, redraw)
                    )
                );
                return;
            }
            bool isSelf = person is not FriendsData_Friend;
            row.SetItemInfo_FriendsList_Normal(
                isSelf,
                person,
                giftsLeft > 0,
                FriendsData_Friend.HasSendGiftToday(uid),
                isSelf ? LocalizedText.Get("Dialogs/Friend_Profile") : VisitText,
                () => Friends.SendGift(uid, redraw),
                isSelf ? () => UIManager.Show(ModalDialogDefinition.Create("UIPanel_EditProfile")) : () => Friends.VisitCamp(uid)
            );
        });
    }

    public void RefreshMessageUIItemList()
    {
        Friends.TryAddOrRemoveCoraluneUser_GiftMessage();
        var redraw = WhileShown(RefreshMessageUIItemList);
        DrawRows(
            Friends.messageList.FindAll(static message =>
                message.MessageType is FriendsMessageType.Gift or FriendsMessageType.FriendsRequest
            ),
            true,
            (row, message, uid) =>
            {
                if (message.MessageType == FriendsMessageType.Gift)
                {
                    row.SetItemInfo_ForMessage(
                        message,
                        LocalizedText.Get("Dialogs/Friend_Gift_Received"),
                        LocalizedText.Get("Dialogs/Friend_Collect_Gift_Button"),
                        LocalizedText.Get("Dialogs/Friend_Delete_Message"),
                        () => Friends.AcceptGiftAndRefresh(uid, redraw),
                        () =>
                            Confirm(
                                "Dialogs/Friend_Gift_Left_Popup_Title",
                                "Dialogs/Friend_Gift_Left_Popup_Desc",
                                "Dialogs/Friend_Delete_Message",
                                () => Friends.DeclineGiftAndRefresh(uid, redraw)
                            )
                    );
                    return;
                }
                row.SetItemInfo_ForMessage(
                    message,
                    LocalizedText.Get("Dialogs/Friend_Request_Sent"),
                    LocalizedText.Get("Dialogs/Friend_Request_Accept"),
                    LocalizedText.Get("Dialogs/Friend_Request_Decline"),
                    () => Friends.AcceptFriendAndRefresh(uid, redraw),
                    () =>
                        Confirm("Dialogs/Friend_Message_Tab_Title", "Dialogs/Friend_Request_Sent", "Dialogs/Friend_Request_Decline", () =>
                            Friends.DeclineFriendAndRefresh(uid, redraw)
                        )
                );
            }
        );
        if (Friends.messageList.Count == 0)
            notice.Show(LocalizedText.Get("Friends/NoRequests"), "icon_mail");
        message_Label_TotalCollectedGift.Text = Gifts.Count.ToThousandthString();
        message_CollectedAllBtn.SetActive(Gifts.Count > 0);
    }

    public void RefreshSearchUIItemList(bool isSearch, FriendsData_People? found)
    {
        ShowSearchTitle(isSearch);
        if (!isSearch)
            Friends.TryAddOrRemoveCoraluneUser_RecommendFriend();
        var invited = WhileShown(() =>
        {
            Toast.ShowTip(LocalizedText.Get("Dialogs/Clan_Main_UI_Invite_Send"), InfoTextColorID.Green);
            RefreshSearchUIItemList(isSearch, found);
        });
        DrawRows(
            !isSearch ? Friends.recommendFriendsList
                : found is null ? []
                : [found],
            true,
            (row, person, uid) =>
            {
                row.SetItemInfo_ForAddFriend(
                    person,
                    Friends.IsMyFriend(uid),
                    VisitText,
                    LocalizedText.Get("Dialogs/Friend_Invite_Button"),
                    () => Friends.VisitCamp(uid),
                    () => Friends.InviteFriend(uid, invited)
                );
                row.SetAddFriendItem_AddFriendBtnState(uid);
            }
        );
        if (isSearch && found is null)
            notice.Show(LocalizedText.Get("Friends/NotFound"), "icon_search");
    }

    public void ClearSearchUIItemList(bool isSearch)
    {
        ShowSearchTitle(isSearch);
        DrawRows<FriendsDataCore>([], true, static (_, _, _) => { });
    }

    private void ShowSearchTitle(bool isSearch) =>
        search_ScrollViewTip.Text = LocalizedText.Get(isSearch ? "Dialogs/Friend_Search_Result" : "Dialogs/Friend_Suggested_Players");

    private void DrawRows<T>(List<T> entries, bool resetPosition, Action<UI_Friends_Item, T, string> draw)
        where T : FriendsDataCore
    {
        resetPosition |= entries.Count != rows.Count;
        notice.Hide();
        while (rows.Count < entries.Count)
            rows.Add(UIPoolManager.Instance!.Spawn(UI_Friends_Item.Template, grid.Object)!.Get<UI_Friends_Item>()!);
        foreach (var spare in rows[entries.Count..])
            UIPoolManager.Instance!.UnSpawn(UI_Friends_Item.Template, spare.Object, PooledRows);
        rows.RemoveRange(entries.Count, rows.Count - entries.Count);
        foreach (var (row, entry) in rows.Zip(entries))
            draw(row, entry, entry.UID ?? "");
        if (!resetPosition)
            return;
        grid.Reposition();
        scrollView.InvalidateBounds();
        scrollView.ResetPosition();
    }
}
