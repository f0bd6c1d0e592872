namespace Zuvivi.Social;

// Another player's profile: loading it, and visiting, adding or removing the player.
public sealed partial class UIPanel_EditProfile_new
{
    /// <summary>The id prefix of the rankings' computer players.</summary>
    private const string RivalPrefix = "NewComerUndead_";

    private const float CoverSeconds = 5;

    private bool isRankExtraInfo;
    private bool isVisitCamp;
    private bool isSocialFriend;
    private string curFirebaseId = "";
    private string rankCampName = "";
    private string rankAvatarUrl = "";
    private SaveData_RankUserExtraInfo? rankExtraData;
    private Routine? loadingCor;
    private bool hasNoInfo;

    [Authored]
    private SceneObject loadingPanel { get; set; } = null!;

    [Authored]
    private SceneObject btnCopy { get; set; } = null!;

    [Authored]
    private SceneObject btnVisit { get; set; } = null!;

    [Authored]
    private SceneObject btnDelete { get; set; } = null!;

    [Authored]
    private SceneObject btnAddFriend { get; set; } = null!;

    private bool IsRival => curFirebaseId.StartsWith(RivalPrefix, StringComparison.Ordinal);

    private string OtherTag =>
        IsRival ? curFirebaseId[RivalPrefix.Length..]
        : rankExtraData is { friendTag: { Length: > 0 } tag } ? tag
        : curFirebaseId;

    public override void OnShowEnd()
    {
        if (hasNoInfo)
            CloseWindow();
    }

    /// <summary>A rival of a ranking has no camp: the showcase friend's is visited.</summary>
    [Authored]
    public void Click_Visit() =>
        FirestoreSocialDataManager.SocialConfirm(
            IsRival ? FriendsSystem.Instance.GetCoraluneUser_UID() : curFirebaseId,
            FriendConfirmModalDefinition.EnterCamp,
            CampNameInput.Value,
            Social.IsMyFriend(curFirebaseId) ? 3 : 1,
            null
        );

    [Authored]
    public void Click_Delete() =>
        FirestoreSocialDataManager.SocialConfirm(
            curFirebaseId,
            FriendConfirmModalDefinition.RemoveFriend,
            CampNameInput.Value,
            0,
            ConfirmDeleteCallBack
        );

    [Authored]
    public void Click_AddFriend()
    {
        if (Social.MsgInviteDic.ContainsKey(curFirebaseId))
            Request(Social.RequestAcceptFriend, LocalizedText.Get("ScreenUI/Modal/Friend/Friend_23"));
        else
            Request(Social.RequestInviteFriend, LocalizedText.Get("ScreenUI/Modal/Friend/Friend_31"));
    }

    public void RequestFirestoreRankUserBaseInfoCallBack(SaveData_RankUserExtraInfo? info)
    {
        if (!this.Exists())
            return;
        if (info is not null)
        {
            UpdateRankUserExtraInfo(info);
            return;
        }
        Toast.ShowTip(LocalizedText.Get("Dialogs/Friend_NoPlayerInformation"), InfoTextColorID.Green);
        // A panel that is still opening, or waits under a dialog, closes once it shows.
        hasNoInfo = true;
        if (isShowUI)
            CloseWindow();
    }

    protected override void OnDestroyed()
    {
        loadingCor?.Stop();
        base.OnDestroyed();
    }

    private void OpenOtherProfile()
    {
        ShowId(isVisitCamp || isSocialFriend ? curFirebaseId : OtherTag);
        StartLoadingCor();
        if (isVisitCamp)
            RequestFirestoreRankUserBaseInfoCallBack(Social.VisitUserData?.userExtraInfo);
        else
            Social.RequestGetUserBaseInfo(curFirebaseId, RequestFirestoreRankUserBaseInfoCallBack);
    }

    private void UpdateRankUserExtraInfo(SaveData_RankUserExtraInfo info)
    {
        StopHideLoadingPanelCor();
        if (info.friendTag.Length > 0)
            ShowId(info.friendTag);
        if (info.campName.Length == 0)
            info.campName = rankCampName;
        if (rankAvatarUrl.Length > 0)
            info.avatarUrl = rankAvatarUrl;
        rankExtraData = info;
        OnRefresh();
    }

    private void ShowOtherPlayer()
    {
        string name =
            rankExtraData is null ? ""
            : rankExtraData.campName.Length > 0 ? rankExtraData.campName
            : LocalizedText.Get("Profile/UnnamedCamp");
        (CampNameInput.Limit, CampNameInput.Value) = (2 * CampNames.Longest, name);
        CampNameInput.Placeholder = CampNameInput.Value;
        SetProFilePicUrl(rankExtraData?.avatarUrl);
        _sex = rankExtraData?.sex ?? 0;
    }

    private void UpdateBtnGroup()
    {
        bool isAway = isRankExtraInfo && !isVisitCamp;
        bool isFriend = Social.IsMyFriend(curFirebaseId);
        // The showcase friend has no tag.
        btnCopy.SetActive(!isVisitCamp || curFirebaseId.Length > 0);
        btnVisit.SetActive(isAway);
        btnDelete.SetActive(isAway && isFriend);
        // A rival of a ranking takes no invitation.
        btnAddFriend.SetActive(isAway && !isFriend && !IsRival);
        btnConfirm.SetActive(!isAway);
    }

    private void ConfirmDeleteCallBack() => Request(Social.RequestDeleteFriend, LocalizedText.Get("ScreenUI/Modal/Friend/Friend_32"));

    private void Request(Action<string, Action<bool>?> send, string successText)
    {
        if (curFirebaseId.Length == 0)
            return;
        StartLoadingCor();
        send(curFirebaseId, succeeded =>
        {
            if (succeeded)
                Toast.ShowTip(successText, InfoTextColorID.Green);
            if (!this.Exists())
                return;
            StopHideLoadingPanelCor();
            UpdateBtnGroup();
        });
    }

    private void StartLoadingCor()
    {
        loadingCor?.Stop();
        loadingPanel.SetActive(true);
        loadingCor = DelayInvoke.DelayDo(StopHideLoadingPanelCor, CoverSeconds);
    }

    private void StopHideLoadingPanelCor()
    {
        loadingCor?.Stop();
        loadingCor = null;
        loadingPanel.SetActive(false);
    }
}
