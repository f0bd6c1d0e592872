namespace Zuvivi.Social;

/// <summary>The card that replaces the HUD in a friend's camp: the owner, the likes and the home button.</summary>
public sealed class UIPanel_FriendPanel : Component
{
    [Authored]
    private KitPortrait avatarIcon { get; set; } = null!;

    [Authored]
    private Label scoreLabel { get; set; } = null!;

    [Authored]
    private Label starLabel { get; set; } = null!;

    [Authored]
    private Label campNameLabel { get; set; } = null!;

    [Authored]
    private Label powerLabel { get; set; } = null!;

    [Authored]
    private Widget leftMiddlePin { get; set; } = null!;

    [Authored]
    private SceneObject clickedObj { get; set; } = null!;

    [Authored]
    private Label likesCount { get; set; } = null!;

    private static FirestoreSocialDataManager Social => FirestoreSocialDataManager.Instance;

    public void SetPanelForFriends(string name, string avatar, int starCount, int powerCount, int score)
    {
        campNameLabel.Text = name;
        avatarIcon.Show(avatar, otherwise: Consts.playerDefaultAvator);
        (starLabel.Text, powerLabel.Text, scoreLabel.Text) = (
            starCount.ToThousandthString(),
            powerCount.ToThousandthString(),
            score.ToThousandthString()
        );
        ShowLikes();
    }

    /// <summary>Puts the card at the left of the screen, clear of its unsafe edge.</summary>
    public void ResizeFriendsPanel() => SetWidgetRect(Math.Max(UIManager.GetWidgetRectPixelOffset(), 0), 0);

    public void SetWidgetRect(float leftPixelOffset, float rightPixelOffset)
    {
        if (UIManager.Instance?.CommonUIRoot is not { } root)
            return;
        leftMiddlePin.LocalPosition = new Vector3(leftPixelOffset * root.Height / Screen.Height, 0, 0);
        // On a narrower screen the whole panel is scaled down instead.
        leftMiddlePin.Width = (int)Math.Max(root.Width, Get<ScreenFit>()!.Width);
    }

    [Authored]
    public void Click_Likes() =>
        Social.LikeVisitedCamp(() =>
        {
            // The reply may come after the player has gone home.
            if (this.Exists())
                ShowLikes();
        });

    [Authored]
    public void ShowUserInfo() => Social.ShowVisitedProfile();

    [Authored]
    public void OnClickExitBtn()
    {
        FriendsSystem.LastLevelIsEvent = false;
        Game.LoadLevelScene();
    }

    protected override void OnStarted() => Screen.SizeChanged += ResizeFriendsPanel;

    protected override void OnDestroyed() => Screen.SizeChanged -= ResizeFriendsPanel;

    private void ShowLikes()
    {
        likesCount.Text = Social.VisitLikesCount.ToThousandthString();
        clickedObj.SetActive(Social.VisitLikesClicked);
    }
}
