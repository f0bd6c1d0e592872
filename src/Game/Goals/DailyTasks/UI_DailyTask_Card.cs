namespace Zuvivi.Goals;

/// <summary>One daily task in the list: its text, progress, rewards, and a button that leads to it or collects.</summary>
public sealed class UI_DailyTask_Card : Component
{
    private readonly List<KitCell> rewardCells = [];

    public DailyTaskCardData cardData { get; private set; } = null!;

    [Authored]
    public KitButton btn_recive { get; private set; } = null!;

    [Authored]
    public KitButton btn_search { get; private set; } = null!;

    [Authored]
    private SceneObject btn_alreadyGet { get; set; } = null!;

    [Authored]
    private KitIcon leftCell { get; set; } = null!;

    [Authored]
    private Label label_taskInfo { get; set; } = null!;

    [Authored]
    private KitBar slider_progress { get; set; } = null!;

    [Authored]
    private Grid rewardGrid { get; set; } = null!;

    /// <param name="afterReceive">Runs after the reward was taken.</param>
    public void SetInfo(DailyTaskCardData data, Action afterReceive)
    {
        cardData = data;
        leftCell.ShowReward(data.TargetTemplate);
        label_taskInfo.Text = LocalizedText.Get(data.TaskIntro).Replace("{0}", data.TimesToComplete.ToThousandthString());
        rewardGrid.Fill(rewardCells, "UI_DailyTask_Reward", data.TaskRewards.Count, (cell, i) =>
            cell.Show(data.TaskRewards[i].name!, data.TaskRewards[i].num)
        );
        slider_progress.Show(data.GetTimesDoneSoFar(), Math.Max(data.TimesToComplete, 1));
        bool isTaken = data.GetIsReceived();
        btn_alreadyGet.SetActive(isTaken);
        btn_search.Object.SetActive(!isTaken && !data.Completed);
        btn_search.SetText(LocalizedText.Get("UI/DailyTasks/Go"));
        btn_search.SetClick(() => DailyTaskMgr.JumpToTarget(data.GoalType));
        btn_recive.Object.SetActive(!isTaken && data.Completed);
        btn_recive.SetText(LocalizedText.Chest_Room_Collect);
        btn_recive.SetClick(() =>
        {
            data.ReceiveThisReward();
            afterReceive();
        });
    }
}
