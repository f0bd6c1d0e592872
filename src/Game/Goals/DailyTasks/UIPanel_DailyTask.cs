namespace Zuvivi.Goals;

/// <summary>Today's tasks, under the ladder of final rewards.</summary>
public sealed class UIPanel_DailyTask : PopupUIBase
{
    private readonly List<UI_DailyTask_Cell> finalRewards = [];
    private readonly List<UI_DailyTask_Card> taskCards = [];
    private List<DailyTaskCardData> tasks = [];

    [Authored]
    private Label label_header { get; set; } = null!;

    [Authored]
    private Label label_time { get; set; } = null!;

    [Authored]
    private Grid grid_finalReward { get; set; } = null!;

    [Authored]
    private KitBar bar_finalReward { get; set; } = null!;

    [Authored]
    private ScrollView sv_taskCard { get; set; } = null!;

    [Authored]
    private Grid grid_taskCard { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        _uiTweenSpeed = UITweenSpeed.Slow;
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        label_header.Text = LocalizedText.Get("Script/DailyTask");
        OnUpdate();
        tasks =
        [
            .. DailyTaskMgr
                .Instance.GetTaskCardData()
                .OrderBy(static task =>
                    task.GetIsReceived() ? 2
                    : task.Completed ? 0
                    : 1
                ),
        ];
        Refresh();
    }

    public override void HidePopupTweenEnd() => sv_taskCard.ResetPosition();

    [Authored]
    public void ShowTip() =>
        UIUtil.ShowSimpleTipDialog(LocalizedText.Get("Tut/Body/Tip_DailyTask_3"), LocalizedText.Get("Tut/Body/Tip_DailyTask_2"));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LifeCycleMgr.Instance.RegisterEvent(ActionType.PerOneSecond, OnUpdate);
        LifeCycleMgr.Instance.RegisterEvent(ActionType.OnNewDayStart, CheckRefresh);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        LifeCycleMgr.Instance.UnRegisterEvent(ActionType.PerOneSecond, OnUpdate);
        LifeCycleMgr.Instance.UnRegisterEvent(ActionType.OnNewDayStart, CheckRefresh);
    }

    private void OnUpdate() => label_time.Text = DailyTaskMgr.GetNextRefreshTime();

    // The manager may have heard of the new day first, so the panel is rebuilt in any case.
    private void CheckRefresh()
    {
        DailyTaskMgr.Instance.CheckNeedRefresh(null);
        OnShowBegin();
    }

    private void SetUpArea()
    {
        var rewards = DailyTaskMgr.GetFinalRewards();
        int today = DailyTaskMgr.GetFinalRewardReceiveIndex();
        bool isTaken = DailyTaskMgr.GetFinalRewardTodayIsGet();
        bool isReady = DailyTaskMgr.Instance.CheckFinalReward(out int completed, out _) && !isTaken;
        bar_finalReward.Show(completed, Math.Max(DailyTaskMgr.Instance.GetTaskCardData().Count - 1, 1));
        grid_finalReward.Fill(finalRewards, "UI_DailyTask_Cell", rewards.Count, (cell, i) =>
            cell.SetInfo(
                rewards[i],
                isTaken: i < today || i == today && isTaken,
                isToday: i == today && !isTaken,
                showArrow: i > 0,
                i == today && isReady ? ReceiveAction : null
            )
        );
    }

    // The cards keep their places while it is open, or the next click on "Collect" would meet another button.
    private void Refresh()
    {
        SetUpArea();
        grid_taskCard.Fill(taskCards, "UI_DailyTask_Card", tasks.Count, (card, i) => card.SetInfo(tasks[i], Refresh));
    }

    private void ReceiveAction()
    {
        DailyTaskMgr.Instance.ReceiveFinalReward();
        Refresh();
    }
}
