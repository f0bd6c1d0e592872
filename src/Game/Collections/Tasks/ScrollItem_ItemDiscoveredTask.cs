/*
 * Shows one task as a row and lets the player claim it. SetInfo sets the texts and the state,
 * while RefreshIcons fills the rewards only for a row in view. A click pays through NDTaskMgr and
 * then refreshes the list and the red marks, since the group may now have another open task.
 */
namespace Zuvivi.Collections;

/// <summary>A task in the home book: its text, its progress, up to two rewards and the claim button.</summary>
public sealed class ScrollItem_ItemDiscoveredTask : BookCell
{
    private Menu_ItemsDiscovered menuItemsDiscovered = null!;

    public NDTaskData task { get; private set; } = null!;

    [Authored]
    private SpriteWidget card { get; set; } = null!;

    [Authored]
    private SpriteWidget typeIcon { get; set; } = null!;

    [Authored]
    private Label m_labelDescribe { get; set; } = null!;

    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private KitCell reward1 { get; set; } = null!;

    [Authored]
    private KitCell reward2 { get; set; } = null!;

    [Authored]
    private SceneObject getBtn { get; set; } = null!;

    [Authored]
    private SceneObject objComplete { get; set; } = null!;

    public void SetInfo(Menu_ItemsDiscovered book, NDTaskData shown)
    {
        (menuItemsDiscovered, task) = (book, shown);
        card.SpriteName = task.CanClaim ? "kit_card_gold" : "kit_card_paper";
        // Tasks for points of all chains have an empty chain type and get the trophy, like any
        // chain not named here.
        typeIcon.SpriteName = task.TargetTypeChain switch
        {
            "Goods" => "Treasure_Chest_2",
            "Building" => "MonsterHouse_1",
            "Elf" => "icon_power",
            "Resources" => "Dreamflower_5",
            _ => "icon_trophy",
        };
        m_labelDescribe.Text = task.Text;
        slider.Show(task.TimesDoneSoFar, task.TimesToComplete);
        // Just one of the bar, the claim button and the completion mark is visible: 3 of 5 shows
        // the bar, 5 of 5 the button, and a claimed task the mark.
        slider.Object.SetActive(!task.Completed && !task.IsGet);
        getBtn.SetActive(task.CanClaim);
        objComplete.SetActive(task.IsGet);
    }

    [Authored]
    public void Event_Clicked()
    {
        // Read before the claim, so the list stays on the kind of the clicked task.
        int kind = task.GoalType == GameActionTypeID.Have ? NDTaskMgr.CollectKind : NDTaskMgr.ScoreKind;
        NDTaskMgr.ReceiveTaskReward(task.TaskId);
        menuItemsDiscovered.RefreshTaskRightScroll(kind);
        menuItemsDiscovered.RefreshRed();
        DiscoveryBook.Hud?.RefreshDiscoveryRed();
    }

    protected override void RefreshIcons()
    {
        // Out of view the list is empty, which hides both cells and clears their icons.
        var rewards = IsInView ? task.GetRewards() : [];
        Show(reward1, rewards.Count > 0 ? rewards[0] : null);
        Show(reward2, rewards.Count > 1 ? rewards[1] : null);
    }

    private void Show(KitCell cell, GiftReward? reward)
    {
        cell.Object.SetActive(reward is not null);
        // A reward without a name leaves its cell visible but with no icon.
        if (reward is { name: not null } gift)
            cell.Show(gift.name, gift.num, task.IsGet ? KitCellState.Claimed : KitCellState.ToCome);
        else
            cell.Icon.Clear();
    }
}
