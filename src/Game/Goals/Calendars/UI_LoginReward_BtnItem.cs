using static Zuvivi.Content.LoginRewardItemState;

namespace Zuvivi.Goals;

/// <summary>One day of either calendar. In the monthly one it carries the buttons for making up and doubling.</summary>
public sealed partial class UI_LoginReward_BtnItem : UIBase
{
    private const string Template = "UI_LoginReward_BtnItem";

    private LoginRewardItemData? gift;

    public LoginRewardItemState State { get; private set; }

    [Authored]
    private KitCell cell { get; set; } = null!;

    [Authored]
    private SpriteWidget card { get; set; } = null!;

    [Authored]
    private Label dayLabel { get; set; } = null!;

    [Authored]
    private SceneObject missLabel { get; set; } = null!;

    [Authored]
    private SceneObject addIcon { get; set; } = null!;

    [Authored]
    private SceneObject btn_AD { get; set; } = null!;

    /// <summary>Shows the first so many days of a table in a grid, and adds the cells that are lacking.</summary>
    public static void Fill(
        Grid grid,
        List<UI_LoginReward_BtnItem> cells,
        int days,
        Dictionary<int, LoginRewardItemData> table,
        bool newVerson
    )
    {
        while (cells.Count < days && UIPoolManager.Instance?.Spawn(Template, grid.Object)?.Get<UI_LoginReward_BtnItem>() is { } made)
            cells.Add(made);
        foreach (var (index, item) in cells.Index())
        {
            var gift = index < days ? table.GetValueOrDefault(index + 1) : null;
            item.Object.SetActive(gift is not null);
            if (gift is not null)
                item.SetItemInfo(gift, newVerson);
            else if (newVerson && index < days && table.Count > 0)
                MyDebug.LogErrorSp($"GetNewLoginRewardError:{index + 1}");
        }
        grid.Reposition();
    }

    /// <param name="newVerson">It stands in the monthly calendar.</param>
    public void SetItemInfo(LoginRewardItemData day, bool newVerson)
    {
        dayLabel.Text = day.rewardNumIndex.ToThousandthString();
        if (day.templateName.Length == 0)
            cell.Icon.Clear();
        else if (day != gift || cell.Icon.Item is null)
            cell.Icon.ShowReward(day.templateName);
        gift = day;
        cell.SetAmount(UIUtil.GetGiftRewardShowCount(new GiftReward(day.templateName, day.count)));
        SetItemState(day.rewardItemState, newVerson);
    }

    public void SetItemState(LoginRewardItemState rewardState, bool newVerson)
    {
        if (rewardState == None)
            return;
        State = rewardState;
        bool isToday = State is isTodayNeverCollect or isTodayHasCollected;
        cell.SetState(
            State is isCollectedBefore or isTodayHasCollected ? KitCellState.Claimed
            : isToday ? KitCellState.Ready
            : KitCellState.ToCome
        );
        card.SpriteName = isToday ? "kit_card_sky" : "kit_card_sun";
        missLabel.SetActive(State == isMiss && !newVerson);
        addIcon.SetActive(State == isMiss && newVerson);
        SetADBtnState(isToday && newVerson && !LoginRewardSystem_New.Instance.watchAdToday);
    }

    public void SetADBtnState(bool show) => btn_AD.SetActive(show);

    [Authored]
    public void RetroactiveBtnClick() => Object.GetAbove<UIPanel_LoginReward_New>()?.RetroactiveBtnClick(gift!.rewardNumIndex);

    [Authored]
    public void AdBtnClick() => Object.GetAbove<UIPanel_LoginReward_New>()?.ClickDoubleCollectedBtn();
}
