namespace Zuvivi.Seasonal;

// The day tasks and the ladder of their score.
public sealed partial class Halloween2024Manager
{
    private readonly Dictionary<int, List<CommonTaskData>> tasksDictByDay = [];
    private readonly Dictionary<string, CommonTaskData> tasksDictById = [];
    private readonly List<CommonProgressData> progressRewardList = [];
    private int curScore;
    private int progressReceived = -1;
    private int totalLoginDay;
    private DateTime lastLoginDate;

    /// <summary>The activity's day; the start date is day 1.</summary>
    public int Task_GetContinueDay() => (TimeUtils.UtcNow - startTime.Date).Days + 1;

    public List<CommonTaskData>? Task_GetTaskByDay(int day) => tasksDictByDay.GetValueOrDefault(day);

    public Dictionary<int, List<CommonTaskData>> Task_GetAllTaskByDay() => tasksDictByDay;

    public int Task_GetCurScore() => curScore;

    public List<CommonProgressData> Task_GeyProgressData() => progressRewardList;

    public int Task_GetProgressReceived() => progressReceived;

    public bool Task_GetDayPipState(int day) =>
        Task_GetTaskByDay(day)?.Exists(static task => task is { CanComplete: true, IsCompleted: false }) == true;

    public bool Task_GetIconPipState() =>
        tasksDictByDay.Keys.Any(day => day <= Task_GetContinueDay() && Task_GetDayPipState(day))
        || progressRewardList.TakeWhile(level => level.ProgressScore <= curScore).Any(level => level.ProgressId > progressReceived);

    public void Task_TryCompletedTask(string taskId)
    {
        if (tasksDictById.GetValueOrDefault(taskId) is not { CanComplete: true, IsCompleted: false } task)
            return;
        using var save = QVSaveLoad.Together();
        task.IsCompleted = true;
        curScore += task.RewardScore;
        SaveTasks();
        SaveScore();
        TrackTask("CompletedTask", taskId);
        Grant(task.RewardList);
    }

    /// <summary>Collects every level of the ladder that is reached.</summary>
    public void Task_TryReceiveProgressReward()
    {
        var due = progressRewardList.FindAll(level => level.ProgressScore <= curScore && level.ProgressId > progressReceived);
        if (due.Count > 0)
            progressReceived = due[^1].ProgressId;
        TrackTask("ReceiveProgress", "");
        if (due.Count == 0)
            return;
        using var save = QVSaveLoad.Together();
        SaveScore();
        GameRewardHelper.GrantAtHome([.. due.SelectMany(static level => level.RewardList)], GameRewardHelper.Tip_Common);
    }

    /// <summary>The action of a row's hidden "go" button. No task leads anywhere.</summary>
    public static void Task_JumpOrShowTip(CommonTaskData task) { }

    private void TrackTask(string source, string taskId) =>
        QVAnalyticsHelper.TrackHalloweenTask(source, taskId, curScore, progressReceived, Task_GetContinueDay());

    private void LoadTaskSheets()
    {
        foreach (var row in new ExcelTextDatabase(TaskExcelName).Rows)
        {
            var task = new CommonTaskData();
            task.LoadRowData(row);
            if (task.TaskId.Length == 0)
            {
                MyDebug.LogErrorSp("存在异常任务，请自行检查");
                continue;
            }
            tasksDictByDay.TryAdd(task.Day, []);
            tasksDictByDay[task.Day].Add(task);
            tasksDictById[task.TaskId] = task;
        }
        progressRewardList.AddRange(
            new ExcelTextDatabase(ProgressRewardExcelName)
                .Rows.Select(static row => new CommonProgressData(row))
                .OrderBy(static level => level.ProgressId)
        );
    }

    /// <summary>Counts today as a login day.</summary>
    private void TryPreDuelTask()
    {
        if (!IsOpen() || !Game.InAHomeArea || QVSaveLoad.IsHeld(SavingHold.Reloading))
            return;
        if (Since.IsNewDay(lastLoginDate))
            (totalLoginDay, lastLoginDate) = (totalLoginDay + 1, TimeUtils.UtcNow);
        foreach (var task in tasksDictById.Values)
            if (task.TaskType == GameActionTypeID.Login)
                task.SatisfyCount(totalLoginDay, isTotal: true);
        SaveTasks();
        SaveScore();
    }

    private void SubscribeToActions()
    {
        GameTaskHandler.OnBaseAction -= SatisfyAction;
        GameTaskHandler.OnBaseAction += SatisfyAction;
        GameTaskHandler.OnCountAction -= SatisfyAction;
        GameTaskHandler.OnCountAction += SatisfyAction;
        GameTaskHandler.OnDefinitionAction -= SatisfyAction;
        GameTaskHandler.OnDefinitionAction += SatisfyAction;
        GameTaskHandler.OnActivityAction -= SatisfyAction;
        GameTaskHandler.OnActivityAction += SatisfyAction;
    }

    private void SatisfyAction(GameActionTypeID actionType) => Advance(actionType, 0, static (task, _) => task.IsMatch(), 1, false);

    private void SatisfyAction(GameActionTypeID actionType, int count, bool isTotal)
    {
        if (count > 0)
            Advance(actionType, 0, static (task, _) => task.IsMatch(), count, isTotal);
    }

    private void SatisfyAction(GameActionTypeID actionType, MatchObjectDefinition targetDefinition) =>
        Advance(actionType, targetDefinition, static (task, item) => task.IsMatch(item), 1, false);

    private void SatisfyAction(GameActionTypeID actionType, TaskActivity activity, int param, bool isTotal)
    {
        if (activity != TaskActivity.None)
            Advance(actionType, activity, static (task, activity) => task.IsMatch(activity), param, isTotal);
    }

    // The subject is passed along so that the many actions of a busy board allocate no closures.
    private void Advance<T>(GameActionTypeID actionType, T subject, Func<CommonTaskData, T, bool> matches, int count, bool isTotal)
    {
        // During a restore the live tasks are stale, and must not be saved over the restored ones.
        if (actionType == GameActionTypeID.None || QVSaveLoad.IsHeld(SavingHold.Reloading) || !IsOpen())
            return;
        int today = Task_GetContinueDay();
        bool isChanged = false;
        foreach (var task in tasksDictById.Values)
        {
            if (task.TaskType != actionType || task.Day > today && !task.IsAccumulate || !matches(task, subject))
                continue;
            task.SatisfyCount(count, isTotal);
            isChanged = true;
        }
        if (isChanged)
            SaveTasks();
    }
}
