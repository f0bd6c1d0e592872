namespace Zuvivi.Social;

/// <summary>Shows who completed the player's task, and lets the player thank them with a like.</summary>
public sealed class UIPanel_FriendLike : FriendDialog, IModalDialog
{
    private TaskHelpData? mHelpData;

    [Authored]
    private KitPortrait Avatar { get; set; } = null!;

    [Authored]
    private Label lab_name { get; set; } = null!;

    [Authored]
    private Label lab_power { get; set; } = null!;

    [Authored]
    private Label lab_likes { get; set; } = null!;

    [Authored]
    private Label lab_helpCount { get; set; } = null!;

    [Authored]
    private KitBar lab_totalCount { get; set; } = null!;

    public void InitFromDefinition(ModalDialogDefinition definition) => mHelpData = (definition as FriendLikeModalDefinition)?.HelpData;

    public override void OnRefresh()
    {
        if (mHelpData is not { } task)
            return;
        Avatar.Show(task.HelpAvatar, task.HelpGender);
        (lab_name.Text, lab_power.Text, lab_likes.Text, lab_helpCount.Text) = (
            task.HelpName,
            task.HelpPower.ToThousandthString(),
            task.HelpLikes.ToThousandthString(),
            NumberText.Of($"x{task.NeedCount}")
        );
        lab_totalCount.Show(task.TotalCount, task.TotalCount);
    }

    public override void OnShowEnd()
    {
        if (mHelpData is null)
            base.ClickCloseBtnEvent();
    }

    public override void ClickCloseBtnEvent()
    {
        base.ClickCloseBtnEvent();
        Game.DailyQuestManager?.ShowClassicPopup();
    }

    [Authored]
    public void Click_Like() => FirestoreSocialDataManager.Instance.RequestLikeClick(mHelpData?.HelpUid ?? "", (succeeded, _) =>
        {
            if (succeeded)
                Toast.ShowTip(LocalizedText.Get("Dialogs/Friend_LikeTip"), InfoTextColorID.Red);
            if (this.Exists())
                CloseOnce();
        });
}
