namespace Zuvivi.Goals;

/// <summary>The daily tasks' section of the custom save.</summary>
public sealed class DailyTaskRecorder() : DictRecorder(RecordKey)
{
    private const string RecordKey = "DailyTaskRecorder";
    private const string Board = "DailyTask";

    public static DailyTaskRecorder Instance => CustomSaveData.GetInstance().GetRecorder<DailyTaskRecorder>(RecordKey)!;

    /// <summary>Today's records by task id.</summary>
    public Dictionary<string, DailyTaskSaveData> Tasks { get; set; } = [];

    /// <summary>The ladder's step times 10, plus 1 when today's final reward was taken.</summary>
    public int FRIndex
    {
        get => GetInt(Board, "FR_Index");
        set => SetData(Board, "FR_Index", value);
    }

    public DateTime LastRefreshTime
    {
        get => GetTime(Board, "lastTime");
        set => SetTime(Board, "lastTime", value);
    }
    public string LastGroupId
    {
        get => GetText(Board, "groupId");
        set => SetData(Board, "groupId", value);
    }

    public void ClearAll() => Record.Clear();

    public override void OnDataLoad(Dictionary<string, object?> dict)
    {
        base.OnDataLoad(dict);
        Tasks = DailyTaskSaveData.ParseSaveData(GetText(Board, "TaskSaveData"));
    }

    public override void OnDataSave(Dictionary<string, object?> dict)
    {
        SetData(Board, "TaskSaveData", string.Concat(Tasks.Values.Select(static task => task.GetSaveString())));
        base.OnDataSave(dict);
    }
}
