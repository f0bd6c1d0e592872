namespace Zuvivi.Social;

/// <summary>The card of the visited camp as a window.</summary>
public sealed class UIPanel_FriendCamp : UIPanelBase
{
    [Authored]
    private KitPortrait profileCom { get; set; } = null!;

    [Authored]
    private Label campName { get; set; } = null!;

    [Authored]
    private Label elfPower { get; set; } = null!;

    [Authored]
    private Label likesCount { get; set; } = null!;

    [Authored]
    private SceneObject clickedObj { get; set; } = null!;

    private static FirestoreSocialDataManager Social => FirestoreSocialDataManager.Instance;

    public override void OnRefresh() => RefreshUI();

    public void RefreshUI()
    {
        if (!this.Exists())
            return;
        var owner = Social.VisitUserData;
        SetProFilePicUrl(owner?.avatarUrl);
        (campName.Text, elfPower.Text, likesCount.Text) = (
            owner?.gardenName ?? "nil",
            (owner?.homeZuviviPower ?? 0).ToThousandthString(),
            Social.VisitLikesCount.ToThousandthString()
        );
        clickedObj.SetActive(Social.VisitLikesClicked);
    }

    public void SetProFilePicUrl(string? name) => profileCom.Show(name);

    [Authored]
    public void ShowUserInfo() => Social.ShowVisitedProfile();

    [Authored]
    public void Click_Likes() => Social.LikeVisitedCamp(RefreshUI);

    [Authored]
    public void OnExist() =>
        FirestoreSocialDataManager.SocialConfirm(Social.VisitFriendTag, FriendConfirmModalDefinition.LeaveCamp, campName.Text, 0, null);
}
