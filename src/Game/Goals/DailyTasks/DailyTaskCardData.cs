namespace Zuvivi.Goals;

/// <summary>A row of the daily tasks' table, with the player's progress on it today.</summary>
public sealed class DailyTaskCardData(ExcelRow row)
{
    public string GroupId { get; } = row["GroupId"];
    public string TaskId { get; } = row["TaskId"];

    /// <summary>The item that is the task's picture.</summary>
    public string TargetTemplate { get; } = row["Target Item"];

    /// <summary>A term whose {0} is the target.</summary>
    public string TaskIntro { get; } = row["TaskIntro"];

    public List<GiftReward> TaskRewards { get; } = GameUtil.GetGiftRewards(row["TaskRewards"]);
    public GameActionTypeID GoalType { get; } = row["GoalType"].Enum<GameActionTypeID>();
    public int TimesToComplete { get; } = row["TimesToComplete"];

    public bool Completed => GetTimesDoneSoFar() >= TimesToComplete;

    public int GetTimesDoneSoFar() => DailyTaskRecorder.Instance.Tasks.GetValueOrDefault(TaskId)?.TimesDoneSoFar ?? 0;

    public bool GetIsReceived() => DailyTaskRecorder.Instance.Tasks.GetValueOrDefault(TaskId) is { IsGet: true };

    public void SatisfyCount(int amount)
    {
        if (amount < 1 || Completed)
            return;
        Record().SatisfyAddCount(amount, TimesToComplete);
        if (!Completed)
            return;
        DailyTaskMgr.Instance.UpdateIconLabel();
        DailyTaskMgr.Instance.UpdateIconEffect(force: true);
        Report("complete");
    }

    public void ReceiveThisReward()
    {
        if (GetIsReceived() || !Completed)
            return;
        using var save = QVSaveLoad.Together();
        Record().GetThis();
        DailyTaskMgr.Instance.UpdateIconEffect(force: false);
        DailyTaskMgr.Grant(TaskRewards);
        Report("receive");
    }

    private DailyTaskSaveData Record()
    {
        var tasks = DailyTaskRecorder.Instance.Tasks;
        return tasks.GetValueOrDefault(TaskId) ?? (tasks[TaskId] = new DailyTaskSaveData(TaskId));
    }

    private void Report(string action)
    {
        DailyTaskMgr.Instance.CheckFinalReward(out _, out int received);
        QVAnalyticsHelper.DailyTask(action, TaskId, received);
    }
}
